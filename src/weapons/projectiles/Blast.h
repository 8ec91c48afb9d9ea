#pragma once

#include <algorithm>

#include "enemies/BaseEnemy.h"
#include "enemies/Owner.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"

namespace game {

// Calls `hurt` for everyone whom a blast reaches: once, however many colliders he has.
template <class Hurt>
void ForEachInBlast(Vec2 center, float radius, LayerMask mask, const Hurt& hurt) {
  Found<Ref<SceneObject>> reached;
  for (const Ref<Collider>& collider :
       World::Current().Get<Physics>().FindInCircle(center, radius, mask)) {
    SceneObject& owner = OwnerOf(*collider);
    if (std::find(reached.begin(), reached.end(), &owner) == reached.end()) reached.Add(owner);
  }
  for (const Ref<SceneObject>& owner : reached)
    if (owner) hurt(*owner);
}

// Blasts of the player's side spare enemies that he cannot see.
inline Ref<BaseEnemy> FindEnemyInView(const SceneObject& object) {
  const Ref<BaseEnemy> enemy = object.Find<BaseEnemy>();
  return enemy && enemy->isInCamera ? enemy : nullptr;
}

}  // namespace game
