/*
 * Holds one saved slot for each card of the item shop, grouped by shelf, together with the time of
 * the next draw. The getters hand out a slot's content as an ItemInfo and the setters replace it
 * whole.
 */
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
  // The array lengths must match the places that ShopItem.cpp gives its cards, three for
  // fragments, since SlotOf indexes them unchecked.
  std::array<ItemProfile, 3> itemFragments{
      {{"itemFragments", "0"}, {"itemFragments", "1"}, {"itemFragments", "2"}}};
  // The next draw, in seconds of local time since the start of year 1.
  LongProfileData TimeReset{"com.zandor.quillet.shopitem.timereset", 0};

  // These accessors use at(), so an index past the shelf, such as 2 for gold, throws
  // std::out_of_range.
  ItemInfo GetItemGold(int i) const { return itemGolds.at(i); }
  ItemInfo GetItemBooster(int i) const { return itemBoosters.at(i); }
  ItemInfo GetItemGrenade(int i) const { return itemGrenades.at(i); }
  ItemInfo GetItemFragment(int i) const { return itemFragments.at(i); }
  void SetItemGold(int i, const ItemInfo& info) { itemGolds.at(i).setValue(info); }
  void SetItemBooster(int i, const ItemInfo& info) { itemBoosters.at(i).setValue(info); }
  void SetItemGrenade(int i, const ItemInfo& info) { itemGrenades.at(i).setValue(info); }
  void SetItemFragment(int i, const ItemInfo& info) { itemFragments.at(i).setValue(info); }
};

}  // namespace game
