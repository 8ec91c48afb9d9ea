#pragma once

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// A zone that locks the camera and throws waves of enemies at the player.
class AutoSpawnEnemies : public Component {
 public:
  virtual void OnInit() = 0;
  virtual void SetLevelEnemy(int level) = 0;
  virtual void OnUpdate(float deltaTime) = 0;
};

}  // namespace game
