#pragma once

#include <array>

#include "core/persistence/RangedProfileData.h"

namespace game {

// The player's way up the ladder of VIP levels.
class VipProfile {
 public:
  VipProfile();

  RangedProfileData Point{"korrin.inapp.ms.total", 0, 0};

  // Whether the gift of a level is still to be claimed, whether or not the level is reached.
  bool HasGift(int level) const { return hasGift_.at(level); }
  void ReceivedGift(int level) { hasGift_.at(level).setValue(false); }

 private:
  std::array<BoolProfileData, 9> hasGift_;
};

}  // namespace game
