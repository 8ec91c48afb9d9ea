/*
 * Holds one table as two separate lists. A new member must also be named in BOOST_DESCRIBE_STRUCT,
 * or code that goes by the description misses it.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/Resources.h"

namespace game {

// A list of prices or rates.
struct DataArray {
  std::vector<std::int32_t> intDatas;
  std::vector<float> floatDatas;

  static Asset<DataArray> Load(World& world, const std::string& path);
};
BOOST_DESCRIBE_STRUCT(DataArray, (), (intDatas, floatDatas))

}  // namespace game
