/*
 * Keeps the ids of the fingers on it; only the last to leave fires `released`.
 */
#include "engine/ui/TouchButton.h"

namespace engine {

void TouchButton::ChangeLook(Look& look) const {
  constexpr Color kHeldShade{0.8f, 0.8f, 0.85f, 1};
  if (isHeld()) look.tint = look.tint * kHeldShade;
}

void TouchButton::Pressed(const Finger& finger) {
  fingers_.push_back(finger.id);
  pressed(true);
}

void TouchButton::Released(const Finger& finger) {
  // After LetGo the id is unknown, and no second release may fire.
  if (std::erase(fingers_, finger.id) > 0 && fingers_.empty()) released(false);
}

void TouchButton::LetGo() {
  if (!isHeld()) return;
  fingers_.clear();
  released(false);
}

}  // namespace engine
