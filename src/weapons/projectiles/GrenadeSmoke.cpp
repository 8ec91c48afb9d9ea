/*
 * Shows an enlarged toxic blast and leaves a CreateFire2 effect, harmful only if Damaged is above
 * zero.
 */
#include "weapons/projectiles/GrenadeSmoke.h"

#include "engine/SceneObject.h"
#include "fx/FxManager.h"

namespace game {

void GrenadeSmoke::ShowBlast(FxManager& fx, Vec2 place) {
  fx.CreateGrenadeToxic(place)->SetLocalScale({3, 3});
  fx.CreateFire2(place, /*hasDamage=*/Damaged > 0);
}

}  // namespace game
