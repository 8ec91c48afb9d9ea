#pragma once

#include "weapons/EWeapon.h"

namespace game {

// Tells stars, quests and achievements that the player has killed an enemy of a kind.
void CreditKill(int enemyKind, EWeapon weapon);

}  // namespace game
