#pragma once

#include "core/Game.h"

namespace game {

class OptionControl;
class PlayerMain;

// The keyboard of a desktop. Keys that stand for a button on the screen do what that does.
class ControllerDestop {
 public:
  // True while the keys steer the soldier, so that the sticks should not.
  bool Steer(PlayerMain& player, OptionControl& buttons);

 private:
  void PressButtons(OptionControl& buttons) const;
  void Move(PlayerMain& player);
  void Fire(PlayerMain& player);

  bool isMoving_ = false;
  bool isFiring_ = false;
};

}  // namespace game
