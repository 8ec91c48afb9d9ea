/*
 * Ties an achievement's steps to its saved progress: LoadProfile must come first, as LevelCurrent
 * reads through that profile.
 */
#include "progression/quests/AchievementData.h"

#include "progression/quests/AchievementProfile.h"

namespace game {

int AchievementData::LevelCurrent() const { return profile->LevelCurrent(); }

void AchievementData::LoadProfile(int number) {
  profile = std::make_shared<AchievementProfile>(number, static_cast<int>(Achievements.size()));
}

}  // namespace game
