#pragma once

#include <algorithm>
#include <cstdint>
#include <limits>

namespace game {

// Stops at the ends of what an int can hold.
constexpr int Saturated(std::int64_t value) {
  using Limits = std::numeric_limits<int>;
  return static_cast<int>(std::clamp<std::int64_t>(value, Limits::min(), Limits::max()));
}
constexpr int SaturatedSum(int a, int b) { return Saturated(std::int64_t{a} + b); }

}  // namespace game
