/*
 * Takes its bullet's Damage off the first KORRIN-tagged collider to enter, then switches itself
 * off, even if no IHealth was found to hurt.
 */
#include "weapons/projectiles/BulletAnimExplosion.h"

#include "core/data/TagString.h"
#include "enemies/IHealth.h"
#include "enemies/Owner.h"
#include "engine/physics/Collider.h"
#include "weapons/projectiles/BulletAnim.h"

namespace game {

void BulletAnimExplosion::TriggerEntered(Collider& other) {
  if (TagOf(other) != TagString::KORRIN) return;
  if (const Ref<IHealth> target = FindOwner<IHealth>(other))
    target->AddHealthPoint(-bullet->Damage, EWeapon::BOMB);
  object().Switch(false);
}

}  // namespace game
