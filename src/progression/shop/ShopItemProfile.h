#pragma once

#include <array>

#include "progression/shop/ItemProfile.h"

namespace game {

// What the item shop sells until the next draw.
struct ShopItemProfile {
  ItemProfile ItemVideoAds{"itemVideoAds", ""};
  std::array<ItemProfile, 2> itemGolds{{{"itemGolds", "0"}, {"itemGolds", "1"}}};
  std::array<ItemProfile, 2> itemBoosters{{{"itemBoosters", "0"}, {"itemBoosters", "1"}}};
  std::array<ItemProfile, 2> itemGrenades{{{"itemGrenades", "0"}, {"itemGrenades", "1"}}};
  std::array<ItemProfile, 3> itemFragments{
      {{"itemFragments", "0"}, {"itemFragments", "1"}, {"itemFragments", "2"}}};
  // The next draw, in seconds of local time since the start of year 1.
  LongProfileData TimeReset{"com.zandor.quillet.shopitem.timereset", 0};
};

}  // namespace game
