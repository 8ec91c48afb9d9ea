#pragma once

#include <functional>
#include <string>
#include <vector>

#include "progression/rewards/InforReward.h"
#include "progression/shop/SKU.h"

namespace platform {
class Store;
}

namespace game {

// The packs of the shop.
struct InAppManager {
  static constexpr int kGemsOfPack[] = {40, 150, 300, 900, 2000, 6000};  // by SKU

  // With `ProfileManager::unlockAll` a stand-in; null where there is none.
  static platform::Store* Store();
  // Asks the store. Without one the player is told so. `obtained` runs when the pack has been
  // granted.
  static void Obtain(SKU sku, std::function<void()> obtained);
  // Grants what a pack holds, and shows it.
  static void SaveAndShowListReward(SKU sku);
  // Tells the attribution service of an event, with one value under the same name.
  static void FlyerTrackingEvent(const std::string& obj, const std::string& other);

  static std::vector<InforReward> ContentsOf(SKU sku);
  static SKU PackWith(Item item);  // the first starter pack or pack of a day that holds it
  static bool IsSoldOut(SKU sku);  // a starter pack is sold once
};

}  // namespace game
