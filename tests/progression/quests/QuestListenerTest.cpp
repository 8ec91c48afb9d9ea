/*
 * Checks when kills reach the saved progress of quests and achievements. Real kills are made on
 * the proving ground, and the preferences are compared or the game is restarted to see what was
 * written. Plain progress waits in memory until play stops, while a completed quest or tier is
 * saved at once.
 */
#include <gtest/gtest.h>

#include <functional>

#include "core/data/DataLoader.h"
#include "enemies/BaseEnemy.h"
#include "gameplay/GameState.h"
#include "progression/quests/AchievementData.h"
#include "progression/quests/AchievementProfile.h"
#include "progression/quests/DailyQuestManager.h"
#include "progression/quests/DailyQuestProfile.h"
#include "tools/ArmedGround.h"

namespace game {
namespace {

class QuestListenerTest : public testing::Test {
 protected:
  // The first quest of each day counts the kills of the main gun.
  static DailyQuestProfile& Quest() { return DailyQuestManager::Instance().Profile(0); }
  static int Kills() { return DataLoader::achievement[0].profile->Current().Total; }

  // Holds the fire key until the achievement counter rises, so the kill has been counted by the
  // time this returns.
  void Kill() {
    const int before = Kills();
    ground.SpawnRifleman(1);
    ground.Hold(Key::H, true);
    ASSERT_TRUE(ground.Fight(10, [&] { return Kills() > before; }));
    ground.Hold(Key::H, false);
  }

  ArmedGround ground;
};

TEST_F(QuestListenerTest, KillsAreSavedWhenPlayStopsAndNotBefore) {
  const std::pair<const char*, std::function<void()>> kStops[] = {
      {"pause", [&] { ground.Click("TopRight/Pause"); }},
      {"leaving", [&] { ground.world().LoadScene("Menu"); }},
      {"the end", [] { Game().StateManager->EState = EGamePlay::WIN; }},
      {"another window", [&] { ground.world().PauseApplication(true); }},
      {"quitting", [&] { ground.world().Quit(); }}};
  int kills = 0;
  for (const auto& [name, stop] : kStops) {
    SCOPED_TRACE(name);
    Kill();
    // The snapshot lies between the two kills, so the second one must leave the preferences as
    // they are.
    const auto saved = ground.world().preferences.values();
    Kill();
    EXPECT_EQ(ground.world().preferences.values(), saved);
    stop();
    ground.Wait(0.1f);
    ground.Restart("ProvingGround");
    // Progress adds up over the five ways to stop, from 2 to 10. It is read after a restart and so
    // comes from the save.
    kills += 2;
    EXPECT_EQ(Quest().Total, kills);
    EXPECT_EQ(Kills(), kills);
    ASSERT_TRUE(ground.WaitUntil(IsGameRunning));
    ground.Clear();
  }
}

TEST_F(QuestListenerTest, WhatIsCompletedIsSavedAtOnce) {
  const int goal = DailyQuestManager::Instance().GetTotal(0).requirement;
  const int tier = DataLoader::achievement[0].Current().TotalRequirement;
  Quest().Total.setValue(goal - 1);
  DataLoader::achievement[0].profile->Current().Total.setValue(tier - 1);
  Kill();
  // No pause or other stop comes before this restart, so completing alone must have saved the
  // progress.
  ground.Restart("Menu");
  EXPECT_EQ(Quest().State, DailyQuestProfile::DONE);
  EXPECT_EQ(Quest().Total, goal);
  EXPECT_EQ(Kills(), tier);
}

}  // namespace
}  // namespace game
