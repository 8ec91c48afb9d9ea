#pragma once

#include <initializer_list>
#include <string_view>

#include "core/Game.h"
#include "weapons/profiles/MoneyUpgrade.h"

namespace game {

constexpr Color kLacking{1, 0.54f, 0.48f, 1};  // a number that is more than the player has
constexpr Color kTooDear{1, 0, 0, 1};          // the same, where he says how many he buys

// Takes all the prices, or none: then the player is told of the first one that he is short of.
bool Pay(std::initializer_list<MoneyUpgrade> prices, std::string_view location);
// Takes what he has. Nothing, and false, if he only taps on after a purchase or a reward.
bool Charge(std::initializer_list<MoneyUpgrade> prices, std::string_view location);
// These hide a button: for that time, or until he has touched nothing for so long and `Charge`
// would not refuse him. Whoever runs them must not be switched off before, or the button stays
// hidden.
Routine HideFor(float seconds, Ref<SceneObject> button);
Routine HideUntilPause(float seconds, Ref<SceneObject> button);
bool CanAfford(MoneyUpgrade price);
// Upgrades are paid in these; a table that names anything else gives them away.
inline bool IsMoney(Item item) { return item == Item::Gold || item == Item::Gem; }

// Beside the fragments; the first gun of each kind asks little.
int GemsForGunRank(int gun, int rankUpped);
int GemsForSoldierRank(int rankUpped);

}  // namespace game
