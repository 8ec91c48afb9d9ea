#pragma once

#include "engine/ui/TouchControl.h"

namespace engine {

// A stick for a thumb. It follows the newest finger on it, also far beyond its rim.
class TouchStick : public TouchControl {
 public:
  Ref<Image> knob;

  Vec2 axes() const { return axes_; }                // each from -1 to 1
  float distance() const { return axes_.Length(); }  // from the centre, 0 to 1; 0 close to it
  bool isTouched() const { return !fingers_.empty(); }

  void Pressed(const Finger& finger) override;
  void Held(const Finger& finger) override;
  void Released(const Finger& finger) override;
  void WhenSwitchedOff() override { LetGo(); }

  BOOST_DESCRIBE_CLASS(TouchStick, (TouchControl), (knob), (), ())

 private:
  void LetGo();
  void Push(Vec2 axes);

  Vec2 axes_;
};

}  // namespace engine
