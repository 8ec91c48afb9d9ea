#pragma once

#include "enemies/BaseEnemy.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"

namespace game {

// Calls `hurt` for every object that a blast reaches.
template <class Hurt>
void ForEachInBlast(Vec2 center, float radius, LayerMask mask, const Hurt& hurt) {
  for (const Ref<Collider>& collider :
       World::Current().Get<Physics>().FindInCircle(center, radius, mask))
    if (collider) hurt(collider->object());
}

// Blasts of the player's side spare enemies that he cannot see.
inline Ref<BaseEnemy> FindEnemyInView(const SceneObject& object) {
  const Ref<BaseEnemy> enemy = object.Find<BaseEnemy>();
  return enemy && enemy->isInCamera ? enemy : nullptr;
}

}  // namespace game
