#include <gmock/gmock.h>

#include <chrono>
#include <memory>
#include <string_view>
#include <vector>

#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "engine/Log.h"
#include "engine/Text.h"
#include "level/boss_mode/BossModeProfile.h"
#include "menus/shell/MenuManager.h"
#include "player/BoosterProfile.h"
#include "progression/daily/GiftVideoReward.h"
#include "progression/daily/TimePlay.h"
#include "progression/popups/PopupManager.h"
#include "progression/quests/AchievementData.h"
#include "progression/quests/AchievementProfile.h"
#include "progression/quests/DailyQuestManager.h"
#include "progression/quests/DailyQuestProfile.h"
#include "tools/Saves.h"
#include "tools/ScriptedPlayer.h"
#include "tools/Session.h"

namespace game {
namespace {

using namespace std::chrono;

class QuestsInPlayTest : public testing::Test {
 protected:
  QuestsInPlayTest() {
    sink_ = Log::SetSink([](Log::Level level, std::string_view line) {
      if (level == Log::Level::Error) ADD_FAILURE() << line;
    });
    SetTutorialsDone(session.world(), true);
    session.clock().now = sys_days{year{2026} / 12 / 29} + hours{9};
    MakeRich();
    session.Start("Menu");
  }
  ~QuestsInPlayTest() override { Log::SetSink(sink_); }

  static DailyQuestManager& Quests() { return DailyQuestManager::Instance(); }

  // These quests take the first slots of the day.
  void Deal(const std::vector<int>& ids) {
    for (int slot = 0; slot < std::ssize(ids); ++slot) {
      IntProfileData(Text("com.mirodane.kelvastor2.DailyQuestManager.dailyquest.mission", slot), 0)
          .setValue(ids[slot]);
      Quests().Profile(slot).Reset();
    }
    session.Restart("Menu");
  }

  void Click(const std::vector<std::string_view>& buttons) {
    for (const std::string_view button : buttons) {
      session.Click(button);
      session.Wait(0.4f);
    }
  }

  Session session;

 private:
  Log::Sink sink_;
};

TEST_F(QuestsInPlayTest, GoLeadsToWhereTheQuestIsDone) {
  const struct {
    int id;
    std::string_view scene;
    std::vector<std::string_view> deed;
  } kCases[] = {{23, "UIWeapon", {}},
                {24, "UICharacter", {}},
                {25, "Menu", {"Window/Spin"}},
                {26, "Menu", {"Window/Open"}},
                {27, "Menu", {"GoldPage/1"}},
                {28, "UIBossMode", {}},
                {29, "UIPvp", {}}};
  WinLevels(14);
  ProfileManager::bossModeProfile->bossProfiles[1].SetUnlock(0, true);
  PopupManager::SaveReward(Item::Ticket_Spin, 1);
  for (const auto& [id, scene, deed] : kCases) {
    SCOPED_TRACE(id);
    Deal({id});
    Click({"Left/Quest", "Quest0/Go"});
    session.WaitForScene(scene);
    Click(deed);
    EXPECT_EQ(Quests().Profile(0).State == DailyQuestProfile::DONE, !deed.empty());
  }
}

TEST_F(QuestsInPlayTest, AClockSetBackAndForthDealsNoDayTwice) {
  for (int day = 0; day < 5; ++day) {  // into the new year
    SCOPED_TRACE(day);
    ASSERT_EQ(Quests().Profile(0).State, DailyQuestProfile::NOT_DONE);
    Quests().Profile(0).State.setValue(DailyQuestProfile::DONE);
    Click({"Left/Quest", "Quest0/Claim"});
    for (const int shift : {-1, 1}) {
      session.clock().now += days{shift};
      session.Restart("Menu");
      EXPECT_EQ(Quests().Profile(0).State, DailyQuestProfile::COMPLETED);
    }
    session.clock().now += days{1};
    session.Restart("Menu");
  }
}

TEST_F(QuestsInPlayTest, TheVideoLadderPaysEachStepOnceADay) {
  const auto openGifts = [this] {
    session.Restart();
    session.Wait(2);  // for the videos to load
    MenuManager::Instance()->ClearPopUpStack();
    Click({"Left/Gift"});
  };
  int step = 0;
  for (const int gems : {5, 10, 15, 20, 30}) {
    openGifts();
    const int before = PopupManager::Owned(Item::Gem);
    TimePlay::timeVideoReward = 300;
    session.Click(Text("Videos/", step++, "/Claim"));
    session.Wait(5.5f);
    EXPECT_EQ(PopupManager::Owned(Item::Gem), before + gems);
  }
  for (const int shift : {-1, 1, 1}) {
    EXPECT_EQ(GiftVideoReward::RewardCurrent(), GiftVideoReward::kSteps);
    session.clock().now += days{shift};
    openGifts();
  }
  EXPECT_EQ(GiftVideoReward::RewardCurrent(), 0);
}

TEST_F(QuestsInPlayTest, AWonFightMovesAllThatItShould) {
  Deal({1, 3, 4, 16, 21, 22});  // main gun, win, combo, booster, new level, no revival
  ProfileManager::boosterProfile->SetUseItem(EBooster::DAMAGE, true);
  session.world().LoadScene("Level 0");
  session.HandOver(std::make_shared<ScriptedPlayer>());
  ASSERT_TRUE(session.WaitUntil([] { return Quests().Profile(1).Total > 0; }, 300));
  for (int slot = 0; slot < 6; ++slot) EXPECT_GT(Quests().Profile(slot).Total, 0) << slot;
  for (const int id : {0, 3, 10, 11, 14})  // kills, main guns, gold, stars, the first map
    EXPECT_GT(DataLoader::achievement[id].profile->Current().Total, 0) << id;
}

}  // namespace
}  // namespace game
