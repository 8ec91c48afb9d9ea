#include "engine/ui/TouchButton.h"

namespace engine {

void TouchButton::ChangeLook(Look& look) const {
  constexpr Color kHeldShade{0.8f, 0.8f, 0.85f, 1};
  if (isHeld()) look.tint = look.tint * kHeldShade;
}

void TouchButton::Pressed(const Finger& finger) {
  if (finger_ >= 0) return;
  finger_ = finger.id;
  pressed(true);
}

void TouchButton::Released(const Finger& finger) {
  if (finger.id == finger_) LetGo();
}

void TouchButton::LetGo() {
  if (finger_ < 0) return;
  finger_ = -1;
  released(false);
}

}  // namespace engine
