/*
 * Passes each hit's weapon, then its damage, to the owner's callbacks, leaving HP untouched.
 */
#include "enemies/unused/BoxHit.h"

namespace game {

void BoxHit::InitEnemy(float hp) {
  HP = hp;
  cacheEnemy = Enemy{.HP = hp};
}

void BoxHit::Hit(float damage) {
  if (OnHitWeapon) OnHitWeapon(lastWeapon);
  if (OnHitDamage) OnHitDamage(damage);
}

}  // namespace game
