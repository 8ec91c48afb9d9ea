/*
 * Starts with the given health and reports each hit twice: first the weapon, then Id and damage.
 */
#include "enemies/boxes/BoxUnit.h"

namespace game {

void BoxUnit::InitEnemy(float hp) {
  HP = hp;
  cacheEnemy = Enemy{.HP = hp};
  State = IDLE;
  isInit = true;
}

void BoxUnit::Hit(float damage) {
  if (OnHitWeapon) OnHitWeapon(lastWeapon);
  if (OnHitDamage) OnHitDamage(Id, damage);
}

}  // namespace game
