/*
 * Holds rows of numbers in plain structs and describes their members to Boost.Describe, so that
 * generic code can find them by name at compile time.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <vector>

namespace game {

struct ArrayInt {
  std::vector<std::int32_t> datas;
};
BOOST_DESCRIBE_STRUCT(ArrayInt, (), (datas))

struct ArrayFloat {
  std::vector<float> datas;
};
BOOST_DESCRIBE_STRUCT(ArrayFloat, (), (datas))

// A table of rows of numbers.
struct ArrayData {
  std::vector<ArrayInt> intDatas;
  std::vector<ArrayFloat> floatDatas;
};
BOOST_DESCRIBE_STRUCT(ArrayData, (), (intDatas, floatDatas))

}  // namespace game
