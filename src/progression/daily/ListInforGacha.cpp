/*
 * Lays the weights of a crate end to end on a line and draws an item by picking a point on it.
 */
#include "progression/daily/ListInforGacha.h"

#include <algorithm>

#include "engine/Random.h"

namespace game {

ListInforGacha::ListInforGacha(const GachaData& crate) {
  int sum = 0;
  for (const auto& [item, quantity, weight] : crate.components) {
    // Weights 50, 30 and 20 become 1 to 50, 51 to 80 and 81 to 100.
    inforSpin.push_back({item, quantity, sum + 1, sum + weight});
    sum += weight;
    if (!std::ranges::count(inforDisplay, item)) inforDisplay.push_back(item);
  }
}

const InforGacha& ListInforGacha::GetRewardGacha() const {
  const int drawn = RandomUpTo(1, inforSpin.back().endWeight);
  // Finds the first stretch that ends at or after the point: 51 gives the second. An entry of
  // weight 0 is never drawn.
  return *std::ranges::lower_bound(inforSpin, drawn, {}, &InforGacha::endWeight);
}

}  // namespace game
