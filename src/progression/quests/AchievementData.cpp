#include "progression/quests/AchievementData.h"

#include "progression/quests/AchievementProfile.h"

namespace game {

void AchievementData::LoadProfile(int number) {
  profile = std::make_shared<AchievementProfile>(number, static_cast<int>(Achievements.size()));
}

}  // namespace game
