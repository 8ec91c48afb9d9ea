#pragma once

#include "player/controls/OptionControl.h"

namespace game {

// Buttons to move, a stick to aim and fire.
class OptionControl2 : public OptionControl {
 public:
  Ref<TouchStick> FireStick() const override { return joysticks.at(0); }
  std::vector<Ref<TouchButton>> arrows;  // by EMovementBasic

  void MoveKorrin(int direction);  // an EMovementBasic
  void TouchUpMove();
  void HoldOn() override;
  void PrepareFlight() override;

  BOOST_DESCRIBE_CLASS(OptionControl2, (OptionControl), (arrows, MoveKorrin, TouchUpMove), (), ())
};

}  // namespace game
