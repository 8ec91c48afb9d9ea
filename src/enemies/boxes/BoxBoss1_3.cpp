/*
 * Starts the box from a blank record and turns each hit into a call of OnHit.
 */
#include "enemies/boxes/BoxBoss1_3.h"

#include "engine/physics/Body.h"

namespace game {

void BoxBoss1_3::InitEnemy(float hp) {
  static const EnemyCharactor blank{.enemy = {Enemy{}}};
  BaseEnemy::InitEnemy(blank, 0);
  // Comes after the base call, which was given a blank record.
  HP = cacheEnemy->HP = hp;
  isInCamera = true;
  State = IDLE;
  if (rigidbody2D()) rigidbody2D()->type = Body::Type::Kinematic;
  isInit = true;
}

void BoxBoss1_3::Hit(float damage) {
  if (OnHit) OnHit(damage, lastWeapon);
}

}  // namespace game
