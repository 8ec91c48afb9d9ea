#pragma once

#include "engine/data/Binding.h"
#include "engine/ui/TouchControl.h"

namespace engine {

// A button for playing: it counts from the moment a finger comes down until it is gone.
class TouchButton : public TouchControl {
 public:
  Bindings pressed;   // with true, by each finger
  Bindings released;  // with false, by the last one; also when the button is switched off meanwhile

  bool isHeld() const { return !fingers_.empty(); }

  void ChangeLook(Look& look) const override;
  void Pressed(const Finger& finger) override;
  void Released(const Finger& finger) override;
  void WhenSwitchedOff() override { LetGo(); }

  BOOST_DESCRIBE_CLASS(TouchButton, (TouchControl), (pressed, released), (), ())

 private:
  void LetGo();
};

}  // namespace engine
