#pragma once

#include "core/InScene.h"
#include "engine/Component.h"

namespace game {

// Drives the traps of a level that has any.
class TrapManager : public Component, public InScene<TrapManager> {
 public:
  virtual void OnInit() = 0;
  virtual void OnUpdate(float deltaTime) = 0;
};

}  // namespace game
