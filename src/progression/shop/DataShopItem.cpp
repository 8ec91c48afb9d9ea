/*
 * Reads the goods of a shelf from the JSON table at the given path.
 */
#include "progression/shop/DataShopItem.h"

#include "core/data/ReadAsset.h"

namespace game {

Asset<DataShopItem> DataShopItem::Load(World& world, const std::string& path) {
  return ReadAsset<DataShopItem>(world, "tables/" + path + ".json");
}

}  // namespace game
