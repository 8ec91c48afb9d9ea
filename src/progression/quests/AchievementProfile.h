#pragma once

#include <deque>

#include "core/persistence/RangedProfileData.h"
#include "core/persistence/TallyProfileData.h"

namespace game {

// How far the player is with an achievement.
class AchievementProfile {
 public:
  enum EChievement : std::int32_t { DOING, DONE, CLEAR };  // CLEAR: paid

  struct Tier {
    explicit Tier(std::string_view place);
    TallyProfileData Total;
    RangedProfileData State;  // an EChievement
  };
  AchievementProfile(int achievement, int tierCount);

  int LevelCurrent() const;  // the first tier that is not paid, or the last
  Tier& Current() { return Tiers.at(LevelCurrent()); }

  std::deque<Tier> Tiers;
  IntProfileData ResidueNumber;  // counted beyond the last tier that was paid

 private:
  static std::deque<Tier> LoadTiers(int achievement, int tierCount);
};

}  // namespace game
