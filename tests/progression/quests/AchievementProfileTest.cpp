/*
 * Pins the preference keys under which achievements and daily quests keep their progress, since a
 * changed key would lose what players have saved.
 */
#include "progression/quests/AchievementProfile.h"

#include "progression/quests/DailyQuestProfile.h"
#include "tests/core/persistence/SavedGameTest.h"

namespace game {
namespace {

using AchievementProfileTest = SavedGameTest;

TEST_F(AchievementProfileTest, ProgressIsFoundUnderTheKeysOfTheSaveFormat) {
  const size_t before = world.preferences.values().size();
  AchievementProfile achievement(0, 3);
  DailyQuestProfile quest(3, 120);
  // Three tiers store a number and a state each, the achievement adds one residue, and the quest
  // adds a state, a total and three mode entries: 6 + 1 + 5 = 12.
  EXPECT_EQ(world.preferences.values().size(), before + 2 * 3 + 1 + 5);
  for (const char* key : {"com.tessaly.zandor.quillet.Achievement.Number_140.Index2",
                          "com.tessaly.zandor.quillet.Achievement.State.Number_140.Index2",
                          "com.mirodane.kelvastor2.Achievement.ResidueNumberProfile.0",
                          "com.mirodane.kelvastor2.dailyquest.state.numbermission3.day120",
                          "com.mirodane.kelvastor2.dailyquest.total.numbermission3.day120"})
    EXPECT_EQ(Stored(key), "0") << key;
  EXPECT_EQ(Stored("com.mirodane.kelvastor2.dailyquest.mode.numbermission3.day120id.2"), "False");
}

}  // namespace
}  // namespace game
