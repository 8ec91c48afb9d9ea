#pragma once

#include "core/Game.h"

namespace game {

class OptionControl;
class PlayerMain;

// The keyboard of a desktop. Keys that stand for a button on the screen do what that does.
class ControllerDestop {
 public:
  static inline bool isInUse = false;  // since a finger last was; the next level begins so, too

  void Steer(PlayerMain& player, OptionControl& buttons);
  // While keys do that, the stick for it should not.
  bool isMoving() const { return isMoving_; }
  bool isFiring() const { return isFiring_; }

 private:
  void PressButtons(OptionControl& buttons) const;
  void Move(PlayerMain& player);
  void Fire(PlayerMain& player);

  bool isMoving_ = false;
  bool isRightNewer_ = false;  // of the two ways, when both are held
  bool isFiring_ = false;
};

}  // namespace game
