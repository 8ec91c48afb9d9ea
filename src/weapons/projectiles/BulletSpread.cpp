/*
 * Spends the pellet on its first valid contact, with the blast shown at the target's position
 * instead of the pellet's.
 */
#include "weapons/projectiles/BulletSpread.h"

#include "engine/physics/Collider.h"

namespace game {

void BulletSpread::Hit(Collider& other) {
  Strike(other, EWeapon::SPREAD_GUN, other.object().position());
}

}  // namespace game
