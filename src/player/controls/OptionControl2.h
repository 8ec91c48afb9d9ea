#pragma once

#include "player/controls/OptionControl.h"

namespace game {

// Buttons to move, a stick to aim and fire.
class OptionControl2 : public OptionControl {
 public:
  Ref<TouchStick> FireStick() const override { return joysticks.at(0); }
  void MoveKorrin(int direction);  // an EMovementBasic
  void TouchUpMove();

  BOOST_DESCRIBE_CLASS(OptionControl2, (OptionControl), (MoveKorrin, TouchUpMove), (), ())
};

}  // namespace game
