#pragma once

#include <memory>
#include <string>
#include <vector>

#include "progression/quests/EDailyQuest.h"
#include "progression/quests/MissionDailyQuest.h"
#include "rtl_text/Localization0.h"

namespace game {

// One step of an achievement. The next one begins when the player has taken its reward.
struct InforAchievement {
  Localization0 IdName{};
  std::vector<std::string> ValueName;  // fills the text's gaps
  Localization0 IdDesc{};
  std::vector<std::string> ValueDesc;
  std::int32_t TotalRequirement = 0;
  std::string ValueIcon;  // written on the icon
  std::string Image;      // the icon
  std::int32_t Exp = 0;
  std::int32_t MS = 0;  // gems
  MissionDailyQuest Mission;
};
BOOST_DESCRIBE_STRUCT(InforAchievement, (),
                      (IdName, ValueName, IdDesc, ValueDesc, TotalRequirement, ValueIcon, Image,
                       Exp, MS, Mission))

class AchievementProfile;

struct AchievementData {
  EDailyQuest Type{};
  std::vector<InforAchievement> Achievements;

  void LoadProfile(int number);
  int LevelCurrent() const;
  const InforAchievement& Current() const { return Achievements.at(LevelCurrent()); }
  std::shared_ptr<AchievementProfile> profile;  // how far the player is
};
BOOST_DESCRIBE_STRUCT(AchievementData, (), (Type, Achievements))

}  // namespace game
