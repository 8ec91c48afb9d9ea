#pragma once

#include <cstdint>

namespace game {

// What an event may carry.
struct MyMessage {
  float FloatValue = 0;
  std::int32_t IntValue = 0;
  std::int32_t TotalBullet = 0;
};

}  // namespace game
