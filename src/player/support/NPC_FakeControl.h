#pragma once

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Drives a soldier in place of a player.
class NPC_FakeControl : public Component {
 public:
  virtual void OnUpdate(float deltaTime) = 0;
};

}  // namespace game
