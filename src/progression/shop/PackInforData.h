#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>

namespace game {

// A starter pack on offer. What it holds stands in the table of packs.
struct PackInforData {
  std::int32_t Weight = 500;  // in the draw of the pack on offer
};
BOOST_DESCRIBE_STRUCT(PackInforData, (), (Weight))

}  // namespace game
