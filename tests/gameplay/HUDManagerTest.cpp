/*
 * Checks what the HUD shows during play: bullets, health, combos, the small map, notices and
 * arrival warnings. Most tests change the soldier or the game, then trigger the refresh by an
 * event, a direct call or some seconds of play, and read the widgets. Each test starts in a level
 * that is already running.
 */
#include "gameplay/HUDManager.h"

#include "core/data/GameConfig.h"
#include "enemies/Arrival.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/ui/UiRect.h"
#include "fx/Fx_Warning.h"
#include "gameplay/Combo.h"
#include "gameplay/UIMiniMap.h"
#include "gameplay/UIShowInforManager.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/PlayerData.h"
#include "progression/quests/Mission.h"
#include "tests/gameplay/PlaySceneTest.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"

namespace game {
namespace {

struct HUDManagerTest : PlaySceneTest {
  void SetUp() override { StartLevel(); }
};

TEST_F(HUDManagerTest, BulletsShowWhatIsLeftInTheMagazine) {
  CacheGunProfile& gun = *LocalSoldier().GunCurrent->WeaponCurrent().cacheGunProfile;
  struct Case {
    int left, capacity, shown;
    std::string text;
  };
  // Ten icons stand for a full magazine and the count is rounded down, so 29 of 100 light 2. At
  // least one stays lit, even with no bullets left or with a capacity of 0, which must not be
  // divided by. For 9999 the number is left blank.
  for (const Case& row : {Case{9999, 9999, 10, ""},
                          {100, 100, 10, "100"},
                          {29, 100, 2, "29"},
                          {1, 100, 1, "1"},
                          {0, 100, 1, "0"},
                          {5, 0, 1, "5"}}) {
    gun.TotalBullet = row.left;
    gun.CAPACITY = row.capacity;
    EventDispatcher::PostEvent(EventID::BULLET_VALUE_CHANGE);
    EXPECT_EQ(Hud().txtTotalBullet->text, row.text);
    EXPECT_EQ(std::ranges::count_if(Hud().bullets, [](auto& one) { return one->isSwitchedOn(); }),
              row.shown)
        << row.left;
  }
}

TEST_F(HUDManagerTest, LowHealthWarns) {
  PlayerMain& player = LocalSoldier();
  // The limit lies between 14 and 16 percent. The last row checks that the warning goes away again
  // once he is healed.
  for (const auto& [part, warns] : {std::pair(0.16f, false), {0.14f, true}, {1.0f, false}}) {
    player.HP = player._PlayerData->HPMax() * part;
    EventDispatcher::PostEvent(EventID::HP_VALUE_CHANGE, MyMessage{});
    EXPECT_EQ(Hud().BGWarningHP->isSwitchedOn(), warns) << part;
    EXPECT_FLOAT_EQ(Hud().slideHp->value, part);
  }
}

TEST_F(HUDManagerTest, KillsWithinThreeSecondsMakeACombo) {
  Combo& combo = *Hud().combo;
  combo.ShowCombo(EWeapon::M4A1);
  // Exactly three seconds still belong to the combo. The kill by NONE does not count, so the
  // grenade makes it 2.
  world.RunFor(3);
  combo.ShowCombo(EWeapon::NONE);  // nobody did that
  combo.ShowCombo(EWeapon::GRENADE_M61);
  EXPECT_EQ(combo.txtCombo->text, "x 2");

  State().SetGamePause();
  world.RunFor(3.1f);  // a pause does not keep it
  State().SetGameRuning();
  EXPECT_FALSE(combo.obj->isSwitchedOn());
  combo.ShowCombo(EWeapon::M4A1);
  EXPECT_EQ(combo.txtCombo->text, "x 1");
  // The new combo stands at 1, yet the mission keeps the 2 reached before.
  EXPECT_EQ(Game().mMission->CountCombo, 2);
}

TEST_F(HUDManagerTest, TheMapRemembersTheFarthestPlace) {
  UIMiniMap& map = *Hud().object().FindInChildren<UIMiniMap>();
  Hud().Map_Length = 50;
  // Calls the map directly instead of running a frame, so nothing else moves the soldier between
  // placing him and reading his mark.
  const auto goTo = [&](float x, float y = -1.9f) {
    LocalSoldier().object().SetPosition({x, y});
    map.EachFrame();
    return map.mmPlayer->anchoredPosition().x;
  };
  // The mark travels 168 units over a level of length 50: place 25 gives 84 and place 10 gives
  // 33.6.
  EXPECT_NEAR(goTo(25), 84, 0.1f);
  EXPECT_NEAR(goTo(25, 1), 84, 0.1f) << "he only jumps";
  EXPECT_NEAR(goTo(10), 33.6f, 0.1f);
  // He has walked back to 10, but the share completed remains that of 25.
  EXPECT_FLOAT_EQ(map.percent_distance_completed, 0.5f);
  // Beyond the end the mark stops at 168, while the share completed stops at 0.99.
  EXPECT_EQ(goTo(60), 168);
  EXPECT_FLOAT_EQ(map.percent_distance_completed, 0.99f);
}

TEST_F(HUDManagerTest, NoticesTakeTheFreePanels) {
  UIShowInforManager& notices = *UIShowInforManager::Instance();
  notices.ShowMission(100, 5, 40, "one");
  notices.OnShowDailyQuest("two", Item::Gem, 3);
  notices.ShowUnlock("three");
  // The earlier notices keep their panels and this one is not saved for later: panel 0 next shows
  // "four".
  notices.ShowUnlock("lost");
  const ShowInforMission& first = *notices.showInforMission[0];
  const ShowInforMission& second = *notices.showInforMission[1];
  EXPECT_EQ(first.txtMission->text, "one");
  EXPECT_EQ(second.txtDescDailyQuest->text, "two");
  EXPECT_FALSE(second.imgIconDailyQuest[0]->isSwitchedOn());
  // The item chooses the icon; a gem lights the second one and leaves the first dark.
  EXPECT_TRUE(second.imgIconDailyQuest[1]->isSwitchedOn());

  world.RunFor(4);
  EXPECT_FALSE(first.object().isSwitchedOn());
  notices.ShowUnlock("four");
  EXPECT_EQ(first.txtTitleUnlock->text, "four");
}

TEST_F(HUDManagerTest, AWarningOfWhoDropsInStandsBelowANotice) {
  const CameraController& camera = LevelCamera();
  UIShowInforManager& notices = *UIShowInforManager::Instance();
  // The place is one unit above the visible area, so whoever arrives there cannot be seen yet.
  WarnOfArrival({camera.camPos.x, camera.viewPos.maxY + 1});
  notices.ShowUnlock("one");
  world.RunFor(0.5f);
  const UiRect& notice = UiRect::Of(notices.showInforMission[0]->object());
  const SceneObject& warning = world.FindFirst<Fx_Warning>()->object();
  // The two live in different spaces, so the lower corner of the notice is turned into world
  // coordinates before it is compared with the top of the warning.
  EXPECT_LT(warning.FindInChildren<SpriteRenderer>()->Bounds().max.y,
            notice.object().pose().Point(notice.Area().min).y);
  EXPECT_GT(warning.position().y, camera.camPos.y);
}

}  // namespace
}  // namespace game
