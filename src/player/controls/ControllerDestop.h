#pragma once

#include "core/Game.h"

namespace game {

class PlayerMain;

// The keyboard of a desktop.
class ControllerDestop {
 public:
  // True while the keys steer the soldier, so that nothing else should.
  bool Steer(PlayerMain& player);

 private:
  bool isMoving_ = false;
  bool isFiring_ = false;
};

}  // namespace game
