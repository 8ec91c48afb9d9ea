/*
 * Checks the boss health bar, fights that cannot begin, the view on a tablet, the unlock notices
 * and what a win opens. Where an ordinary fight will do, a BossArena begins it; the tests that
 * need their own screen or level start a plain Session instead. All of them act on the objects of
 * the running game and then read the HUD, the camera or the saved profiles.
 */
#include "bosses/BossManager.h"

#include <gtest/gtest.h>

#include "core/data/SceneString.h"
#include "core/persistence/ProfileManager.h"
#include "engine/data/SceneFiles.h"
#include "engine/ui/Image.h"
#include "gameplay/GameStateManager.h"
#include "gameplay/HUDManager.h"
#include "gameplay/result/MatchTitle.h"
#include "gameplay/result/PopupWinLost.h"
#include "level/boss_mode/BossModeProfile.h"
#include "level/camera/CameraController.h"
#include "progression/quests/DailyQuestManager.h"
#include "progression/quests/DailyQuestProfile.h"
#include "rtl_text/Localization.h"
#include "tests/bosses/BossArena.h"

namespace game {
namespace {

BossManager& Bosses() { return *Game().bossManager; }

TEST(BossManagerTest, TheBarDrainsThirdByThirdAndFillsAgain) {
  BossArena fight(EBoss::Ultron);
  // Of 300 each third holds 100, so 250 leaves the first one half full and 150 empties it and
  // halves the second. A health of -10 is ignored and the bar keeps the fills of the step before.
  const struct {
    float health;
    std::array<float, 3> fills;
  } kSteps[] = {{250, {0.5f, 1, 1}}, {150, {0, 0.5f, 1}}, {-10, {0, 0.5f, 1}},
                {50, {0, 0, 0.5f}},  {0, {0, 0, 0}},      {300, {1, 1, 1}}};
  for (const auto& [health, fills] : kSteps) {
    Bosses().ShowLineBloodBoss(health, 300);
    for (size_t i = 0; i < fills.size(); ++i)
      EXPECT_FLOAT_EQ(Game().hudManager->arrLineBloodBoss[i]->fillAmount, fills[i]) << health;
  }
}

TEST(BossManagerTest, AFightThatCannotBeginEndsInTheMenuWithoutAWin) {
  const std::function<void(BossArena&)> kMishaps[] = {
      [](BossArena& fight) {
        ProfileManager::bossCurrent = EBoss::Big_Meat;
        fight.Start(SceneString::BOSS_MODE);
      },
      [](BossArena& fight) {
        fight.boss->object().Destroy();
        Bosses().CreateBoss();
      },
      [](BossArena& fight) {
        fight.boss->object().Destroy();
        Bosses().Boss = CreateFromTemplate("GameObject/Boss_Ultron")->Find<BaseBoss>();
        // The boss itself is there, but its data paths lead to nothing that can be loaded.
        Bosses().Boss->Data_Encrypt = Bosses().Boss->Data_Decrypt = "Charactor/Boss/Nobody";
        Bosses().CreateBoss();
      },
      [](BossArena&) {  // the submarine, whom the level's beginning starts, has no waypoints here
        Bosses().Boss32 = CreateFromTemplate("GameObject/Boss3_2")->Find<BaseEnemy>();
        Game().StateManager->SetBegin();
      }};
  // Each mishap gets a new fight, and each has to lead to the menu with no win counted.
  for (const auto& mishap : kMishaps) {
    BossArena fight(EBoss::Ultron);
    mishap(fight);
    fight.WaitForScene(SceneString::MENU);
    EXPECT_EQ(ProfileManager::bossModeProfile->GetWinCount(GameMode::NORMAL), 0);
  }
}

TEST(BossManagerTest, OnATabletTheWholeArenaIsInViewAndTheFightBegins) {
  // The screen is 4:3, so at the same height it shows less of the width than a wide one.
  Session game({.screen = {1024, 768}});
  PrepareBossFight(*FindBossKind(EBoss::War_Bunker));
  game.Start(SceneString::BOSS_MODE);
  ASSERT_TRUE(game.WaitUntil(IsGameRunning));
  game.Wait(1);
  // One unit of margin, so that more than the boss's middle is in view.
  EXPECT_GT(LevelCamera().viewPos.maxX, Bosses().Boss->GetPosition().x + 1);
}

TEST(BossManagerTest, OfTheFirstBossTheNoticeOfBossModeComesFirstAndEachStaysToItsEnd) {
  Session game;
  game.Start("Level 1");
  ASSERT_TRUE(game.WaitUntil(IsGameRunning));
  Bosses().CreateBoss();
  ASSERT_TRUE(game.WaitUntil([] { return BossOfScene() && BossOfScene()->isInit; }));
  DailyQuestManager& quests = DailyQuestManager::Instance();  // whose notices take places, too
  // Completing every quest makes their notices compete with the two that are looked for.
  for (int slot = 0; slot < DailyQuestManager::maxQuest; ++slot)
    quests.Profile(slot).State.setValue(DailyQuestProfile::COMPLETED);
  BossOfScene()->Die();
  const std::string notices[] = {GetText(Localization0::Boss_Mode_Unlocked),
                                 GetText(Localization0::Boss_Unlocked, {NameOf(EBoss::T_REX)})};
  const auto isTold = [&game](const std::string& notice) {
    return std::ranges::any_of(game.world().FindAll<Label>(), [&notice](const Ref<Label>& label) {
      return label->text == notice;
    });
  };
  float cameAt[2];
  for (const int i : {0, 1}) {
    ASSERT_TRUE(game.WaitUntil([&] { return isTold(notices[i]); }));
    cameAt[i] = game.world().levelTime();
  }
  // The notices overlap: if the first comes at 0 s, the second comes at 0.5 s, and they go at 3.6
  // s and 4.1 s. That is why both arrivals are awaited before either departure.
  EXPECT_NEAR(cameAt[1] - cameAt[0], 0.5f, 0.05f);
  for (const int i : {0, 1}) {
    ASSERT_TRUE(game.WaitUntil([&] { return !isTold(notices[i]); }));
    EXPECT_NEAR(game.world().levelTime() - cameAt[i], 3.6f, 0.05f);
  }
}

TEST(BossManagerTest, OnlyABossBeatenInTheCampaignOpensInBossMode) {
  for (const GameMode::ModePlay mode : {GameMode::Boss_Mode, GameMode::Campaign}) {
    BossArena fight(EBoss::Ultron);
    // Set once the fight runs, so that the two rounds differ only in the mode at the moment of the
    // win.
    GameMode::Instance().modePlay = mode;
    fight.Kill();
    EXPECT_EQ(
        ProfileManager::bossModeProfile->bossProfiles[static_cast<int>(EBoss::Ultron)].CheckUnlock(
            GameMode::NORMAL),
        mode == GameMode::Campaign);
  }
}

}  // namespace
}  // namespace game
