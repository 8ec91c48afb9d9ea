#pragma once

#include "engine/Math.h"

namespace engine {

class Collider;

// Two solid colliders met, as one of them sees it.
struct Collision {
  Collider& other;
  Vec2 point;
  Vec2 normal;  // of the other's surface: {0, 1} on a floor
  float speed;  // units per second at which they met, along the normal
};

}  // namespace engine
