#pragma once

#include "core/Game.h"
#include "engine/Math.h"

namespace game {

// The place that he keeps before a boss, who takes better aim at him the longer he stays there.
// A hop is a dodge and takes him away, but not if it follows the last one without a rest.
class PlayerPost {
 public:
  void Follow(Vec2 place, float ground, float deltaTime);  // the height on which he last stood
  float Exposure() const;  // how many times as much a blow costs him

 private:
  Vec2 place_;  // on the ground
  float seconds_ = 0;
  float rested_ = 0;  // s since the last hop
};

}  // namespace game
