#pragma once

#include <string>

#include "core/Game.h"
#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"

namespace game {

// Whose collider is this? A box below an enemy, a soldier or anything else that can be hurt is a
// part of him. Every other collider, and one tagged as scenery, stands for its own object.
SceneObject& OwnerOf(const Collider& collider);

// The nearest tag from the collider up to its owner.
const std::string& TagOf(const Collider& collider);

bool IsEnemy(const Collider& collider);  // on foot, in armour or a boss

// The nearest T from the collider up to its owner.
template <class T>
Ref<T> FindOwner(const Collider& collider) {
  const SceneObject& owner = OwnerOf(collider);
  for (const SceneObject* part = &collider.object(); part != &owner; part = part->parent().get())
    if (Ref<T> found = part->Find<T>()) return found;
  return owner.Find<T>();
}

}  // namespace game
