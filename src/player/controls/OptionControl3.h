#pragma once

#include "player/controls/OptionControl.h"

namespace game {

// A stick to move, another to aim and fire.
class OptionControl3 : public OptionControl {
 public:
  Ref<TouchStick> MoveStick() const override { return joysticks.at(0); }
  Ref<TouchStick> FireStick() const override { return joysticks.at(1); }
  void ShowWithTutorial() override;

  BOOST_DESCRIBE_CLASS(OptionControl3, (OptionControl), (), (), ())

 private:
  void SetAimStick(float alpha);
};

}  // namespace game
