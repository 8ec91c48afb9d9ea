/*
 * Shows the basic blast and adds a fire, which is told to do damage only if Damaged is above zero.
 */
#include "weapons/projectiles/GrenadeFire.h"

#include "engine/SceneObject.h"
#include "fx/FxManager.h"

namespace game {

void GrenadeFire::ShowBlast(FxManager& fx, Vec2 place) {
  fx.CreateGrenadeBasic(place)->SetLocalScale({3, 3});
  fx.CreateFire(place, /*hasDamage=*/Damaged > 0);
}

}  // namespace game
