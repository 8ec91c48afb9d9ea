#pragma once

#include "player/controls/OptionControl.h"

namespace game {

// A stick to move, a button to fire.
class OptionControl1 : public OptionControl {
 public:
  Ref<TouchStick> MoveStick() const override { return joysticks.at(0); }
  void ShowWithTutorial() override;
  void TouchFire(bool down);
  void HoldOn() override;

  BOOST_DESCRIBE_CLASS(OptionControl1, (OptionControl), (TouchFire), (), ())
};

}  // namespace game
