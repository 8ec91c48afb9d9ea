#pragma once

#include <array>
#include <initializer_list>
#include <string_view>

#include "weapons/profiles/MoneyUpgrade.h"

namespace game {

// Takes all the prices, or none: then the player is told of the first one that he is short of.
bool Pay(std::initializer_list<MoneyUpgrade> prices, std::string_view location);
bool CanAfford(MoneyUpgrade price);
// Upgrades are paid in these; a table that names anything else gives them away.
inline bool IsMoney(Item item) { return item == Item::Gold || item == Item::Gem; }

std::array<int, 2> GemsOfRankUps();  // the first and the second

}  // namespace game
