#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/Resources.h"

namespace game {

// The gifts of the days, in order.
struct GiftArray {
  struct Gift {
    std::int32_t gift = 0;  // an item's number
    std::int32_t giftAmount = 0;
    BOOST_DESCRIBE_CLASS(Gift, (), (gift, giftAmount), (), ())
  };
  std::vector<Gift> gifts;

  static Asset<GiftArray> Load(World& world, const std::string& path);
};
BOOST_DESCRIBE_STRUCT(GiftArray, (), (gifts))

}  // namespace game
