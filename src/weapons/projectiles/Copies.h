#pragma once

#include <string_view>
#include <vector>

#include "engine/SceneObject.h"
#include "weapons/projectiles/Projectile.h"

namespace game {

// Every copy of one template that this scene has made. They are never destroyed while it runs: a
// copy that is switched off waits here for its next use.
class Copies {
 public:
  // A free copy, or a new one, in place and switched on.
  Projectile& Take(std::string_view path, SceneObject& group, Vec2 position);
  // Makes copies ahead, so that the first shots of a fight cost nothing.
  void Prepare(size_t count, std::string_view path, SceneObject& group);

  // Calls may take further copies; those are visited too.
  template <class Call>
  void ForEachInUse(const Call& call) const {
    for (size_t i = 0; i < copies_.size(); ++i)
      if (copies_[i] && copies_[i]->isActive()) call(*copies_[i]);
  }

 private:
  Projectile* FindFree();
  Projectile& Make(std::string_view path, SceneObject& group);

  std::vector<Ref<Projectile>> copies_;
  size_t last_ = 0;  // the one handed out last: those after it have been free the longest
};

}  // namespace game
