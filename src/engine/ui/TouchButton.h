#pragma once

#include "engine/data/Binding.h"
#include "engine/ui/TouchControl.h"

namespace engine {

// A button for playing: it counts from the moment a finger comes down until it is gone.
class TouchButton : public TouchControl {
 public:
  Bindings pressed;   // with true
  Bindings released;  // with false; also when the button is switched off meanwhile

  bool isHeld() const { return finger_ >= 0; }

  void ChangeLook(Look& look) const override;
  void Pressed(const Finger& finger) override;
  void Released(const Finger& finger) override;
  void WhenSwitchedOff() override { LetGo(); }

  BOOST_DESCRIBE_CLASS(TouchButton, (TouchControl), (pressed, released), (), ())

 private:
  void LetGo();
  int finger_ = -1;
};

}  // namespace engine
