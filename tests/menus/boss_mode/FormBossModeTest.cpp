/*
 * Goes from the main menu through the boss mode's form into fights and back, and checks locks,
 * power and pay. SetUp opens two bosses on normal; a test unlocks what else it needs before Open
 * leads to the form. Fight takes the selected card through the loadout into a running fight, and
 * FightAndWin also ends it at once. After each test TearDown fails if another guard was caught on
 * the way.
 */
#include "menus/boss_mode/FormBossMode.h"

#include <gtest/gtest.h>

#include "core/Bootstrap.h"
#include "core/data/DataLoader.h"
#include "core/data/SceneString.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/UserProfile.h"
#include "level/boss_mode/BossModeProfile.h"
#include "menus/cards/CardBossMode.h"
#include "progression/popups/Dialog2.h"
#include "tests/bosses/BossArena.h"
#include "tools/Saves.h"

namespace game {
namespace {

constexpr int kUltron = static_cast<int>(EBoss::Ultron);

class FormBossModeTest : public testing::Test {
 protected:
  void SetUp() override {
    Bootstrap::CatchUp();
    SetTutorialsDone(game.world(), true);
    Unlock(EBoss::T_REX, GameMode::NORMAL);
    Unlock(EBoss::Ultron, GameMode::NORMAL);
  }
  // The counter is static and runs on from test to test, so it is compared with its value at
  // construction and not with zero.
  void TearDown() override { EXPECT_EQ(Log::guardsCaught, failuresBefore_); }

  static void Unlock(EBoss boss, int difficulty) {
    ProfileManager::bossModeProfile->bossProfiles[static_cast<int>(boss)].SetUnlock(difficulty,
                                                                                    true);
  }
  void Open() {
    game.Start(SceneString::MENU);
    game.Click("Modes/BossMode");
    game.WaitForScene(SceneString::UIBOSSMODE);
  }
  FormBossMode& Form() { return *game.world().FindFirst<FormBossMode>(); }
  EBoss Selected() { return Form().cardsBoss[FormBossMode::indexCardBossActive]->boss; }
  // Tells whether a dialog was there, so that tests can expect either. Back is pressed only if
  // there is one, as the key would otherwise go to the form. The waits let a dialog open and
  // close.
  bool DismissDialog() {
    game.Wait(0.5f);
    const bool isShown = static_cast<bool>(game.world().FindFirst<Dialog2>());
    if (isShown) game.Press(Key::Back);
    game.Wait(0.5f);
    return isShown;
  }
  void Fight() {
    game.Click("Fight/Battle");
    game.WaitForScene("UILoadOut");
    game.Click("Start");
    game.Wait(1);
    // The warning does not come before every fight, so it is clicked away only when it is found.
    if (game.Find("WarningUpgrade/Window/Next")) game.Click("WarningUpgrade/Window/Next");
    game.WaitForScene(SceneString::BOSS_MODE);
    ASSERT_TRUE(game.WaitUntil(IsGameRunning));
  }
  void FightAndWin() {
    Fight();
    // Taking away exactly the health that is left ends the fight in one blow.
    BossOfScene()->AddHealthPoint(-BossOfScene()->HP, EWeapon::EXCEPTION);
    ASSERT_TRUE(game.WaitUntil([] { return GameState() == EGamePlay::WIN; }));
  }
  static int Gold() { return ProfileManager::userProfile->Coin(); }
  static int Gems() { return ProfileManager::userProfile->Ms; }

  Session game;

 private:
  const int failuresBefore_ = Log::guardsCaught;
};

TEST_F(FormBossModeTest, WhatIsLockedExplainsItselfAndLeadsNowhere) {
  Open();
  EXPECT_EQ(Form().cardsBoss.size(), 14u);
  // Of the two bosses that SetUp unlocked, the form chooses Ultron and not T_REX.
  EXPECT_EQ(Selected(), EBoss::Ultron);
  game.Click("Difficulties/Hard");
  EXPECT_TRUE(DismissDialog());
  EXPECT_FALSE(Form().obj_BtnActive->isActive());
  game.Click("Fight/Battle");
  EXPECT_TRUE(DismissDialog());

  // This boss is closed on normal as well. Choosing a difficulty for it raises no dialog, unlike
  // for Ultron above; only the battle button explains.
  game.Click("Cards/Tenguka");
  game.Click("Difficulties/Hard");
  EXPECT_FALSE(DismissDialog());
  game.Click("Fight/Battle");
  EXPECT_TRUE(DismissDialog());
  EXPECT_EQ(game.world().sceneName(), SceneString::UIBOSSMODE);
}

TEST_F(FormBossModeTest, TheCardTellsThePowerForFullDamageWhateverStageWasTappedLast) {
  Unlock(EBoss::Ultron, GameMode::HARD);
  for (const bool isReady : {false, true}) {
    SCOPED_TRACE(isReady);
    // Makes a campaign stage on the highest difficulty the last one chosen, so that a fight
    // measured against that stage would give the wrong rate.
    GameMode::Instance().PlayLevel(ELevel{59}, GameMode::SUPER_HARD);
    if (isReady) ReachPower(DataLoader::bossModeData.boss[kUltron].power[GameMode::HARD]);
    Open();
    game.Click("Cards/Ultron");
    game.Click("Difficulties/Hard");
    Fight();
    // The rate is zero, with nothing held back, only in the round where the power named for this
    // boss on hard was reached.
    EXPECT_EQ(Game().RatePower == 0, isReady);
    game.Restart();
  }
}

TEST_F(FormBossModeTest, AWinPaysInItsFrameTheFirstOneMostAndTheFormMovesOn) {
  Unlock(EBoss::Ultron, GameMode::HARD);
  Unlock(EBoss::Tenguka, GameMode::NORMAL);
  Open();
  game.Click("Cards/Ultron");
  const auto row = DataLoader::bossModeData.boss[kUltron];
  // A function and not a value, because the number of times is read after each win. It stands for
  // the whole bonus so far: if it goes from 1 to 2, the sum goes from 10 to 20 gems.
  const auto bonus = [] {
    return 10 *
           ProfileManager::bossModeProfile->bossReward[kUltron].GetTimesGemReward(GameMode::HARD);
  };
  const int gold = Gold(), gems = Gems();

  game.Click("Difficulties/Hard");
  FightAndWin();
  // The first win pays half of the power and a later one a tenth. With a power of 1000 that makes
  // 500, and 600 after both.
  EXPECT_EQ(Gold(), gold + row.power[GameMode::HARD] / 2);
  EXPECT_EQ(Gems(), gems + row.reward.value + bonus());
  game.Wait(8);
  game.Click("Restart");
  game.WaitForScene(SceneString::UIBOSSMODE);
  EXPECT_EQ(Selected(), EBoss::Tenguka);
  EXPECT_TRUE(DismissDialog()) << "it is still closed on hard";

  game.Click("Cards/Ultron");
  EXPECT_FALSE(Form().objGuarantee->isActive());
  game.Click("Difficulties/Hard");
  FightAndWin();
  // Restarting right after the win shows that the pay was saved with it and does not wait for the
  // result screen.
  game.Restart();
  EXPECT_EQ(Gold(), gold + row.power[GameMode::HARD] / 2 + row.power[GameMode::HARD] / 10);
  // The boss's own reward is counted once for both wins; only the bonus may have grown.
  EXPECT_EQ(Gems(), gems + row.reward.value + bonus());
}

}  // namespace
}  // namespace game
