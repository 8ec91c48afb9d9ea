/*
 * Shows the ice blast and gives each target one kind of hit: through IIce if it has that,
 * otherwise the ordinary one of BaseGrenade.
 */
#include "weapons/projectiles/GrenadeIce.h"

#include "enemies/IIce.h"
#include "engine/SceneObject.h"
#include "fx/FxManager.h"

namespace game {

void GrenadeIce::ShowBlast(FxManager& fx, Vec2 place) { fx.CreateGrenadeIce(place); }

void GrenadeIce::Hurt(const SceneObject& target) {
  if (const Ref<IIce> frozen = target.Find<IIce>()) {
    frozen->Hit(-Damaged, EWeapon::GRENADE_ICE);
  } else {
    BaseGrenade::Hurt(target);
  }
}

}  // namespace game
