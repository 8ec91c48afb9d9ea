#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <vector>

#include "progression/rewards/Item.h"

namespace game {

// What a star chest holds: items, and as many amounts.
struct listRewardByAmountStar {
  std::vector<Item> id;
  std::vector<std::int32_t> value;
};
BOOST_DESCRIBE_STRUCT(listRewardByAmountStar, (), (id, value))

struct listRewardByDifficult {
  std::vector<struct listRewardByAmountStar> listRewardByAmountStar;  // for 12, 24 and 36 stars
};
BOOST_DESCRIBE_STRUCT(listRewardByDifficult, (), (listRewardByAmountStar))

struct MapStarGift {
  std::vector<struct listRewardByDifficult> listRewardByDifficult;
};
BOOST_DESCRIBE_STRUCT(MapStarGift, (), (listRewardByDifficult))

struct StarGift {
  std::vector<MapStarGift> listMap;
};
BOOST_DESCRIBE_STRUCT(StarGift, (), (listMap))

}  // namespace game
