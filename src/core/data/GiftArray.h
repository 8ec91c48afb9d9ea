#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/Resources.h"
#include "progression/rewards/Item.h"

namespace game {

namespace CustomData {

struct Gift {
  Item gift{};
  std::int32_t giftAmount = 0;
};
BOOST_DESCRIBE_STRUCT(Gift, (), (gift, giftAmount))

}  // namespace CustomData

// The gifts of the days, in order.
struct GiftArray {
  std::vector<CustomData::Gift> gifts;

  static Asset<GiftArray> Load(World& world, const std::string& path);
};
BOOST_DESCRIBE_STRUCT(GiftArray, (), (gifts))

}  // namespace game
