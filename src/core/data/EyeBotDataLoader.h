/*
 * Holds the drone's values in parallel lists, where one index stands for one level, and describes
 * them for reading by field name.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <vector>

namespace game {

// The eye-bot drone, by level.
struct EyeBotDataLoader {
  std::vector<float> Time_Delays;
  std::vector<float> Damages;
  std::vector<float> Speed_Bullets;
  std::vector<float> HPs;
  std::vector<std::int32_t> Max_Bullets;
};
BOOST_DESCRIBE_STRUCT(EyeBotDataLoader, (), (Time_Delays, Damages, Speed_Bullets, HPs, Max_Bullets))

}  // namespace game
