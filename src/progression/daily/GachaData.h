#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <vector>

#include "progression/rewards/Item.h"

namespace game {

// One kind of crate, and what may be in it.
struct GachaData {
  struct Component {
    Item id{};
    std::int32_t quantity = 0;
    std::int32_t weight = 0;
    BOOST_DESCRIBE_CLASS(Component, (), (id, quantity, weight), (), ())
  };
  std::int32_t cost = 0;  // gems
  std::vector<Component> components;
};
BOOST_DESCRIBE_STRUCT(GachaData, (), (cost, components))

}  // namespace game
