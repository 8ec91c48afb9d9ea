/*
 * Holds a table of gifts in three levels: the data has pages, a page has gifts, and a gift has an
 * item, an amount and a rate.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/Resources.h"
#include "progression/rewards/Item.h"

namespace game {

struct SpinGift {
  Item gift{};
  std::int32_t amount = 0;
  float rate = 0;
};
// Boost sees just the members listed here, so a new field needs its name added to be visible to
// code that goes by the description.
BOOST_DESCRIBE_STRUCT(SpinGift, (), (gift, amount, rate))

struct GiftPage {
  std::vector<SpinGift> datas;
};
BOOST_DESCRIBE_STRUCT(GiftPage, (), (datas))

// What the lucky spin can give, page by page.
struct SpinData {
  std::vector<GiftPage> giftPages;

  static Asset<SpinData> Load(World& world, const std::string& path);
};
BOOST_DESCRIBE_STRUCT(SpinData, (), (giftPages))

}  // namespace game
