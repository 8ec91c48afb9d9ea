#pragma once

#include <algorithm>

#include "enemies/BaseEnemy.h"
#include "enemies/Owner.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"

namespace game {

// Calls `hurt` for everyone whose colliders these are: once, however many he has.
template <class Hurt>
void ForEachOwner(const Found<Ref<Collider>>& colliders, const Hurt& hurt) {
  Found<Ref<SceneObject>> reached;
  for (const Ref<Collider>& collider : colliders) {
    SceneObject& owner = OwnerOf(*collider);
    if (std::find(reached.begin(), reached.end(), &owner) == reached.end()) reached.Add(owner);
  }
  for (const Ref<SceneObject>& owner : reached)
    if (owner) hurt(*owner);
}

template <class Hurt>
void ForEachInBlast(Vec2 center, float radius, LayerMask mask, const Hurt& hurt) {
  ForEachOwner(World::Current().Get<Physics>().FindInCircle(center, radius, mask), hurt);
}

// Blasts of the player's side spare enemies that he cannot see, but no barrels or crates.
inline Ref<IHealth> FindTargetInView(const SceneObject& object) {
  const Ref<BaseEnemy> enemy = object.Find<BaseEnemy>();
  return enemy && !enemy->isInCamera ? nullptr : object.Find<IHealth>();
}

}  // namespace game
