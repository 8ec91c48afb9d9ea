/*
 * Hurts the player's side on contact while its box is switched on; Active stores the damage first,
 * so no contact meets an old value.
 */
#include "bosses/snowball/RollingBoss14.h"

#include "core/data/TagString.h"
#include "enemies/IHealth.h"
#include "enemies/Owner.h"

namespace game {

void RollingBoss14::Active(float damage) {
  damage_ = damage;
  box->Switch(true);
}

void RollingBoss14::InActive() { box->Switch(false); }

void RollingBoss14::TriggerEntered(Collider& other) {
  const Ref<IHealth> health = FindOwner<IHealth>(other);
  if (health && TagOf(other) == TagString::KORRIN) health->AddHealthPoint(-damage_, EWeapon::NONE);
}

}  // namespace game
