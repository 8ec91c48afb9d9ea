/*
 * Small tests on prices, levels and ranks that work on plain values and keep no state.
 */
#include "menus/shell/Tips.h"

#include <algorithm>

#include "core/data/GameConfig.h"
#include "progression/Prices.h"

namespace game::tips {

bool IsAffordable(const UpgradePrices& prices, int level) {
  const MoneyUpgrade price{prices.GetItemID(level), prices.ValueUpgrade(level)};
  return IsMoney(price.item) && CanAfford(price);
}

bool IsBelowCap(int level, int rank) {
  // If a rank took 10 levels, rank 0 would allow upgrades up to level 8; at level 9 only CanRankUp
  // can hold.
  return level + 1 < (rank + 1) * GameConfig::WEAPON_LEVEL_RANKUP;
}

bool CanRankUp(int level, int rank, const std::vector<std::int32_t>& costs, Item fragment) {
  // The bounds come before costs[rank], which is read by the present rank.
  if (rank >= 2 || rank >= std::ssize(costs) || costs[rank] <= 0) return false;
  return level + 1 == (rank + 1) * GameConfig::WEAPON_LEVEL_RANKUP &&
         CanAfford({fragment, costs[rank]});
}

std::vector<bool> SumUp(std::vector<bool> tips) {
  // The search starts at entry 1, so an old value in entry 0 has no effect.
  tips.at(0) = std::find(tips.begin() + 1, tips.end(), true) != tips.end();
  return tips;
}

}  // namespace game::tips
