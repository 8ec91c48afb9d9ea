#pragma once

#include "core/Game.h"
#include "engine/Math.h"

namespace game {

// The place that he keeps before a boss, who takes better aim at him the longer he stays there.
class PlayerPost {
 public:
  void Follow(Vec2 place, float deltaTime);
  float Exposure() const;  // how many times as much a blow costs him

 private:
  Vec2 place_;
  float seconds_ = 0;
};

}  // namespace game
