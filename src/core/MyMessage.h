#pragma once

#include <cstdint>

namespace game {

struct BaseMessage {};

// What an event may carry.
struct MyMessage : BaseMessage {
  float FloatValue = 0;
  std::int32_t IntValue = 0;
  std::int32_t TotalBullet = 0;
};

}  // namespace game
