/*
 * Steps one 64-bit state and scrambles it for each draw. The free functions draw from the current
 * world's generator, so one extra draw there shifts the results that follow.
 */
#include "engine/Random.h"

#include <algorithm>
#include <utility>

#include "engine/World.h"

namespace engine {

// SplitMix64: tiny, fast, and good enough for play.
std::uint64_t Random::Next() {
  std::uint64_t z = (state_ += 0x9E3779B97F4A7C15u);
  z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9u;
  z = (z ^ (z >> 27)) * 0x94D049BB133111EBu;
  return z ^ (z >> 31);
}

int Random::UpTo(int from, int to) {
  if (from > to) std::swap(from, to);
  // Widened before subtracting, as the full int range would overflow. From 1 to 6, count is 6; a
  // draw halfway through the 32 bits gives 3, hence 4.
  const std::uint64_t count = static_cast<std::uint64_t>(std::int64_t{to} - from) + 1;
  return static_cast<int>(from + static_cast<std::int64_t>((Next() >> 32) * count >> 32));
}

int Random::Below(int from, int to) {
  if (from > to) std::swap(from, to);
  // An empty range returns before Next, so it uses up no number.
  return from == to ? from : UpTo(from, to - 1);
}

float Random::Real(float from, float to) {
  constexpr std::uint64_t kSteps = 1 << 24;  // every step is exact in a float
  const float t = static_cast<float>(Next() % (kSteps + 1)) / static_cast<float>(kSteps);
  // Rounding in the sum could step just past an end.
  return std::clamp(from + (to - from) * t, std::min(from, to), std::max(from, to));
}

int RandomBelow(int from, int to) { return World::Current().random.Below(from, to); }
int RandomUpTo(int from, int to) { return World::Current().random.UpTo(from, to); }
float RandomReal(float from, float to) { return World::Current().random.Real(from, to); }

}  // namespace engine
