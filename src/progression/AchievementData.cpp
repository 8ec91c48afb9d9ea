/*
 * Replaces the profile with one built from the given number and the count of achievements.
 */
#include "progression/AchievementData.h"

#include "progression/AchievementProfile.h"

namespace game {

void AchievementData::LoadProfile(int number) {
  profile = std::make_shared<AchievementProfile>(number, static_cast<int>(Achievements.size()));
}

}  // namespace game
