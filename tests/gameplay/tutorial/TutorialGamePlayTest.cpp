/*
 * Plays the tutorial once from the first start to the campaign, and then tests its parts: the
 * keys, the pause, the typed texts, the widgets and the boss on show. Land loads the scene and
 * waits until its script is ready; Script, Player and Widget dereference what they find, so they
 * are for use after that. Input comes from a ScriptedPlayer handed to the session or from keys set
 * with Hold. The lesson reached is kept in the static TutorialGamePlay::Step, which outlives a
 * scene.
 */
#include "gameplay/tutorial/TutorialGamePlay.h"

#include <gtest/gtest.h>

#include "bosses/ultron/Boss_Ultron.h"
#include "bosses/unused/BossTutorial.h"
#include "core/data/SceneString.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/UserProfile.h"
#include "engine/ui/Fingers.h"
#include "engine/ui/WorldLabel.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/tutorial/PauseTutorial.h"
#include "gameplay/tutorial/TutorialBigPopup.h"
#include "gameplay/tutorial/TutorialBigPopupChild.h"
#include "gameplay/tutorial/TutorialCharacter.h"
#include "gameplay/tutorial/TutorialTalk.h"
#include "level/InLevel.h"
#include "level/boss_mode/BossModeProfile.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"
#include "tools/ScriptedPlayer.h"
#include "tools/Session.h"

namespace game {
namespace {

class TutorialGamePlayTest : public testing::Test {
 protected:
  // The count runs on through the whole test program, so a test compares it with its own start:
  // from 2 it must still be 2.
  void TearDown() override { EXPECT_EQ(Log::guardsCaught, failuresBefore_); }

  static TutorialGamePlay& Script() { return *Game().TutorialManager; }
  static PlayerMain& Player() { return LocalSoldier(); }
  void Land() {
    game.Start(SceneString::TUTORIAL);
    ASSERT_TRUE(game.WaitUntil([] { return Script().isInit; }));
  }
  // The key stays in the given state until the next call for it, so a key held down must also be
  // released.
  void Hold(Key key, bool isDown) {
    game.Act([=](Input& input) { input.SetKey(key, isDown); });
  }

  // Reach::All is needed because widgets are looked up while they are switched off, as
  // PauseTutorial is when the last wait for it ends.
  template <class T>
  T& Widget() {
    return *game.world().FindFirst<T>(SceneObject::Reach::All);
  }

  Session game;

 private:
  // Members are built in the order of their declaration, so this is read once the Session exists,
  // and what is caught while building it does not count.
  const int failuresBefore_ = Log::guardsCaught;
};

TEST_F(TutorialGamePlayTest, AFirstStartLeadsThroughItToTheCampaign) {
  game.Start();
  game.Click("Modes/Campaign");
  game.WaitForScene(SceneString::TUTORIAL);
  const int gold = ProfileManager::userProfile->Coin();
  game.HandOver(std::make_shared<ScriptedPlayer>());
  ASSERT_TRUE(game.WaitUntil([] { return GameState() == EGamePlay::WIN; }, 180));
  EXPECT_EQ(TutorialGamePlay::Step, TutorialGamePlay::ALL);
  EXPECT_TRUE(Script().Boss_Ultron_->IsDead());
  EXPECT_FALSE(Player().object().isSwitchedOn()) << "the plane has left without him";
  // From here on the test itself presses the buttons of the result.
  game.HandOver(nullptr);
  game.Wait(8);
  EXPECT_FALSE(game.Find("Rewards/Bonus"));
  game.Click("Restart");
  game.WaitForScene(SceneString::UICAMPAIGN);

  EXPECT_FALSE(GameMode::Instance().IsTutorial());
  // The tutorial pays exactly 500 in all, and beating its boss does not unlock him in boss mode.
  EXPECT_EQ(ProfileManager::userProfile->Coin(), gold + 500);
  EXPECT_FALSE(
      ProfileManager::bossModeProfile->bossProfiles[static_cast<int>(EBoss::Ultron)].CheckUnlock(
          GameMode::NORMAL));
}

TEST_F(TutorialGamePlayTest, KeysWakeWithTheirLessonAlsoInASecondTutorial) {
  // Pretends that the tutorial has been completed before. Landing again must start from the first
  // lesson, with the keys asleep.
  TutorialGamePlay::Step = TutorialGamePlay::ALL;
  Land();
  const float ground = Player().GetPosition().y;
  // Reads the height right after 0.3 seconds of holding the key, while a jump would still be in
  // the air; more than 1 above the ground counts.
  const auto jumps = [&] {
    Hold(Key::W, true);
    game.Wait(0.3f);
    Hold(Key::W, false);
    return Player().GetPosition().y > ground + 1;
  };
  // Held down from here through the lessons: it must fire nothing during the jump lesson and begin
  // to fire by itself once its own has come.
  Hold(Key::H, true);
  EXPECT_FALSE(jumps());
  Hold(Key::D, true);
  ASSERT_TRUE(game.WaitUntil([] { return TutorialGamePlay::Step == TutorialGamePlay::JUMP; }));
  game.Wait(1);
  EXPECT_FALSE(Player()._PlayerInput->IsShooting());
  EXPECT_TRUE(jumps());
  ASSERT_TRUE(game.WaitUntil([] { return TutorialGamePlay::Step == TutorialGamePlay::FIRE; }));
  game.Wait(0.1f);
  EXPECT_TRUE(Player()._PlayerInput->IsShooting());
  EXPECT_GE(std::ssize(Game().ListEnemy), Script().MAX_ENEMY_TURN_1);

  Hold(Key::H, false);
  Hold(Key::D, false);
  game.Act([](Input& input) { input.SetTouch(Fingers::kMouse, {226, 150}, true); });
  game.Wait(1.5f);
  EXPECT_TRUE(Player()._PlayerInput->IsShooting());
  EXPECT_EQ(Player().GetState(), BaseCharactor::Release) << "there is no stick beside the keys";
}

TEST_F(TutorialGamePlayTest, ItsPauseStopsTimeAndLeadsBackOrOut) {
  Land();
  game.HandOver(std::make_shared<ScriptedPlayer>());
  // Caught in mid-jump, where a pause that left anything moving would show at once.
  ASSERT_TRUE(game.WaitUntil([] { return Player().GetPosition().y > 0; }));
  game.Press(Key::Back);
  const Vec2 place = Player().GetPosition();
  game.Wait(1);
  EXPECT_EQ(Player().GetPosition(), place);
  // The pause works through the time scale and leaves the game state alone, which is why the scale
  // must be back at 1 after leaving.
  EXPECT_EQ(GameState(), EGamePlay::RUNNING);
  game.Click("Panel/Resume");
  game.Wait(1);
  game.Press(Key::Back);  // counts down anew
  game.Wait(5);
  EXPECT_GT(Player().GetPosition().x, place.x + 5);

  game.Click("TopRight/Pause");
  game.Click("Panel/Leave");
  game.WaitForScene(SceneString::UICAMPAIGN);
  EXPECT_FALSE(GameMode::Instance().IsTutorial());
  EXPECT_EQ(game.world().timeScale, 1);
}

// Hide stands for the tap. While the text is still being typed it only completes it, and movedOn
// stays 0; on the complete text it calls back, and movedOn becomes 1.
TEST_F(TutorialGamePlayTest, ATapCompletesATypedTextAndTheNextMovesOn) {
  Land();
  SceneObject& object = game.world().Create("Talk");
  TutorialBigPopupChild& talk = object.Add<TutorialBigPopupChild>();
  talk.txtTalk = object.Add<Label>();
  talk.soundTyping = object.Add<SoundSource>();
  int movedOn = 0;
  talk.Show("سلام سرباز", 0, [&movedOn] { ++movedOn; });
  game.Frame();
  // Two letters, but four bytes in UTF-8: the text must be cut between letters and not between
  // bytes.
  EXPECT_EQ(talk.txtTalk->text, "سل");
  talk.Hide();
  EXPECT_EQ(talk.txtTalk->text, "سلام سرباز");
  EXPECT_EQ(movedOn, 0);
  talk.Hide();
  EXPECT_EQ(movedOn, 1);
}

TEST_F(TutorialGamePlayTest, ItsWidgetsMoveOnAtATap) {
  Land();
  int movedOn = 0;
  TutorialBigPopup& dialogue = Widget<TutorialBigPopup>();
  dialogue.Show(/*isLeft=*/false, "سلام سرباز", 0, [&] { dialogue.object().Switch(false); });
  game.Wait(1);
  game.Click("Dialogue/Right");
  EXPECT_FALSE(dialogue.isActive());

  // Moves on by itself within 1.5 seconds, and a click afterwards calls back once more, hence 1
  // and then 2.
  Widget<TutorialTalk>().Show("Go", 2, 0.1f, [&movedOn] { ++movedOn; });
  game.Wait(1.5f);
  EXPECT_EQ(movedOn, 1) << "by itself";
  game.Click("Widgets/Talk");
  EXPECT_EQ(movedOn, 2);

  Widget<TutorialCharacter>().object().Switch(true);
  game.Click("Character/First");
  EXPECT_TRUE(game.Find("Character/Second"));

  Widget<PauseTutorial>().object().Switch(true);
  game.Click("Pages/First");
  game.Click("Pages/Second");
  EXPECT_TRUE(game.WaitUntil([&] { return !Widget<PauseTutorial>().isActive(); }, 2));
}

TEST_F(TutorialGamePlayTest, AShownBossAttacksOnceHeHasArrived) {
  Land();
  BossTutorial& boss = game.world().Create("Shown").Add<BossTutorial>();
  const Ref<SceneObject> lightning = game.world().Create("Lightning");
  lightning->Switch(false);
  // The boss on show is put together by hand and borrows the skeleton of the scene's own boss, so
  // the scene must have landed first.
  boss.skeletonAnimation = {Script().Boss_Ultron_->skeletonAnimation};
  boss.attack = "attack-1";
  boss.TiaSet = {lightning};
  boss.Show();
  // The two waits enclose the attack: nothing at 4.8 seconds, lightning by 5.2, with the boss
  // standing at his final height.
  game.Wait(4.8f);
  EXPECT_FALSE(lightning->isActive());
  game.Wait(0.4f);
  EXPECT_TRUE(lightning->isActive());
  EXPECT_FLOAT_EQ(boss.object().position().y, -2.11f);
  EXPECT_EQ(boss.skeletonAnimation[0]->Entry(0)->name(), "attack-1");
}

}  // namespace
}  // namespace game
