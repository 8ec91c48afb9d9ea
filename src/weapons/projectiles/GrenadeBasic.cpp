/*
 * Shows the basic grenade effect at the place of the blast, at three times unit scale.
 */
#include "weapons/projectiles/GrenadeBasic.h"

#include "engine/SceneObject.h"
#include "fx/FxManager.h"

namespace game {

void GrenadeBasic::ShowBlast(FxManager& fx, Vec2 place) {
  fx.CreateGrenadeBasic(place)->SetLocalScale({3, 3});
}

}  // namespace game
