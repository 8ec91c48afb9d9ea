#pragma once

#include "progression/shop/SKU.h"

namespace game {

// The packs of the shop.
struct InAppManager {
  // Grants what a pack holds, and shows it.
  static void SaveAndShowListReward(SKU sku);
};

}  // namespace game
