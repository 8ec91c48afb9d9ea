#pragma once

#include <cstdint>

namespace engine {

// The same seed gives the same numbers on every machine.
class Random {
 public:
  explicit Random(std::uint64_t seed = 1) : state_(seed) {}

  int Below(int from, int to);  // `to` excluded; an empty range gives `from`
  int UpTo(int from, int to);   // `to` included
  float Real(float from, float to);  // both ends included

 private:
  std::uint64_t Next();
  std::uint64_t state_;
};

// Draws from the random source of the current world.
int RandomBelow(int from, int to);
int RandomUpTo(int from, int to);
float RandomReal(float from, float to);

}  // namespace engine
