#pragma once

#include "core/Game.h"
#include "engine/Math.h"

namespace engine {
class SceneObject;
}

namespace game {

// How an object came from its template, to give a used one the same start.
class FreshCopy {
 public:
  explicit FreshCopy(const SceneObject& made);
  void Restore(SceneObject& used, SceneObject& group) const;

 private:
  Vec2 scale_;
  float rotation_;
  Vec2 velocity_;
  float spin_ = 0;
};

}  // namespace game
