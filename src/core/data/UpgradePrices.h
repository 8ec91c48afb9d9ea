#pragma once

#include <string>
#include <vector>

#include "progression/rewards/Item.h"

namespace game {

// What the upgrades of a gun or a soldier cost.
struct UpgradePrices {
  // By the level that they lead to: an item's number, a comma and an amount.
  std::vector<std::string> PriceUpgrade;

  // What is missing or unreadable reads as gold, and as an amount of 0.
  Item GetItemID(int index) const;
  int ValueUpgrade(int index) const;
};

}  // namespace game
