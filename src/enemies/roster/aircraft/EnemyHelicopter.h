#pragma once

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Brings the first enemies of some levels.
class EnemyHelicopter : public Component {
 public:
  virtual void Init() = 0;
};

}  // namespace game
