/*
 * Copies entering and leaving the view into the enemy's isInCamera before it calls the bound
 * listeners, so they find the new value there.
 */
#include "enemies/SpriteVisible.h"

#include "enemies/BaseEnemy.h"
#include "engine/SceneObject.h"

namespace game {

void SpriteVisible::AtCreation() {
  if (!baseEnemy) baseEnemy = object().Find<BaseEnemy>();
}

void SpriteVisible::BecameVisible() {
  if (baseEnemy) baseEnemy->isInCamera = true;
  OnVisible();
}

void SpriteVisible::BecameInvisible() {
  if (baseEnemy) baseEnemy->isInCamera = false;
  OnInvisible();
}

}  // namespace game
