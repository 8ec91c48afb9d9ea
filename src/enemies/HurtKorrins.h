#pragma once

#include "engine/Math.h"
#include "player/BaseCharactor.h"
#include "weapons/EWeapon.h"

namespace game {

// A blast hurts everybody on the player's side whose aim point, or other point, lies within its
// radius.
void HurtKorrins(Vec2 center, float radius, float damage, EWeapon weapon,
                 Vec2 (BaseCharactor::*point)() const = &BaseCharactor::Origin);

}  // namespace game
