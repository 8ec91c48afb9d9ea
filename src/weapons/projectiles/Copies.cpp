/*
 * Reuses switched-off copies in turn and makes a new one only when none is free, so a pool grows
 * to the most that were needed at once.
 */
#include "weapons/projectiles/Copies.h"

#include "engine/data/SceneFiles.h"

namespace game {

Projectile& Copies::Take(std::string_view path, SceneObject& group, Vec2 position) {
  Projectile* free = FindFree();
  Projectile& copy = free ? *free : Make(path, group);
  // Placed before it is switched on, so that whatever reacts to the switching finds it at its new
  // position.
  copy.object().SetPosition(position);
  copy.object().Switch(true);
  return copy;
}

void Copies::Prepare(size_t count, std::string_view path, SceneObject& group) {
  while (copies_.size() < count) Make(path, group);
}

Projectile* Copies::FindFree() {
  for (size_t i = 0; i < copies_.size(); ++i) {
    // With 3 copies and last_ at 1, the search tries 2, 0, 1. An empty pool skips the loop, so the
    // remainder is never taken by zero.
    last_ = (last_ + 1) % copies_.size();
    Projectile* copy = copies_[last_].get();
    if (copy && !copy->object().isSwitchedOn()) return copy;
  }
  return nullptr;
}

// Templates of projectiles are switched off.
Projectile& Copies::Make(std::string_view path, SceneObject& group) {
  return *copies_.emplace_back(CreateFromTemplate(path, group)->Find<Projectile>());
}

}  // namespace game
