#pragma once

#include "core/Game.h"
#include "engine/Math.h"

namespace game {

// Takes the soldier where he could neither walk nor jump: a lift, a gate, a ship.
class Carrier {
 public:
  struct Way {
    Vec2 from, to;
    float width = 0;  // of what he stands on
  };
  virtual Way WayOfRide() const = 0;

 protected:
  ~Carrier() = default;
};

}  // namespace game
