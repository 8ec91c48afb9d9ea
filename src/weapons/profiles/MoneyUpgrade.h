#pragma once

#include "progression/rewards/Item.h"

namespace game {

// A price.
struct MoneyUpgrade {
  Item item = Item::Gold;
  int value = 0;
};

}  // namespace game
