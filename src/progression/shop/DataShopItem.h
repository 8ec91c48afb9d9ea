#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/Resources.h"
#include "progression/rewards/Item.h"

namespace game {

// The goods that a shelf of the item shop draws from. Of the prices, the list price comes last:
// the shop sells for something between the other two.
struct DataShopItem {
  struct ShopItemInfo {
    Item item{};
    std::int32_t quantity = 0;
    std::int32_t discountMin = 0;  // the highest price
    std::int32_t discountMax = 0;  // the lowest price
    std::int32_t price = 0;
    BOOST_DESCRIBE_CLASS(ShopItemInfo, (), (item, quantity, discountMin, discountMax, price), (),
                         ())
  };
  std::vector<ShopItemInfo> shopItem;

  static Asset<DataShopItem> Load(World& world, const std::string& path);
};
BOOST_DESCRIBE_STRUCT(DataShopItem, (), (shopItem))

}  // namespace game
