#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <vector>

#include "progression/rewards/Item.h"

namespace game {

// What a pack from the shop holds: items, and as many amounts.
struct PackReward {
  std::vector<Item> reward;
  std::vector<std::int32_t> amount;
};
BOOST_DESCRIBE_STRUCT(PackReward, (), (reward, amount))

}  // namespace game
