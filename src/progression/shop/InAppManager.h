#pragma once

#include <string>

#include "progression/shop/SKU.h"

namespace game {

// The packs of the shop.
struct InAppManager {
  // Grants what a pack holds, and shows it.
  static void SaveAndShowListReward(SKU sku);
  // Tells the attribution service of an event, with one value under the same name.
  static void FlyerTrackingEvent(const std::string& obj, const std::string& other);
};

}  // namespace game
