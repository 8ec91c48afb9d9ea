/*
 * Draws a pack by giving each in turn a chance of its share of the total weight.
 */
#include "progression/shop/PackProfile.h"

#include "engine/Random.h"

namespace game {

int DrawPack(std::span<const PackProfile> packs) {
  float total = 0;
  for (const PackProfile& pack : packs) total += pack.Weight;
  // Two packs of equal weight win with 50% and 25%, leaving 25% for -1. Testing the weight first
  // also avoids dividing by a total of 0.
  for (size_t i = 0; i < packs.size(); ++i)
    if (packs[i].Weight > 0 && RandomReal(0, 1) <= packs[i].Weight / total)
      return static_cast<int>(i);
  return -1;
}

}  // namespace game
