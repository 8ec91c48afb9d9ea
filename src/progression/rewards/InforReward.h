#pragma once

#include "progression/rewards/Item.h"

namespace game {

// One line of a list of rewards.
struct InforReward {
  Item item{};
  int amount = 0;
  int vipLevel = -1;  // from 0 on, it is marked as a gift to VIPs of that level
};

}  // namespace game
