#pragma once

#include <cstdint>
#include <vector>

#include "core/data/UpgradePrices.h"

// What the tips of weapons and soldiers have in common.
namespace game::tips {

bool IsAffordable(const UpgradePrices& prices, int level);  // in gold or gems
bool IsBelowCap(int level, int rank);                       // else a rank-up must come first
// His gems are not looked at: with the fragments in hand it is worth a visit.
bool CanRankUp(int level, int rank, const std::vector<std::int32_t>& costs, Item fragment);
std::vector<bool> SumUp(std::vector<bool> tips);  // entry 0 tells whether any other is set

}  // namespace game::tips
