#pragma once

#include "engine/Input.h"

namespace engine {

// One key or finger that went down or up, or a finger that moved.
struct InputChange {
  static constexpr int kNoFinger = -1;

  Key key = Key::Count;
  int finger = kNoFinger;
  Vec2 position;  // of a finger that is down
  bool isDown = false;

  bool IsOfSameControl(const InputChange& other) const {
    return key == other.key && finger == other.finger;
  }
  void ApplyTo(Input& input) const {
    if (finger == kNoFinger) return input.SetKey(key, isDown);
    Vec2 place = position;
    for (const Touch& touch : input.touches())
      if (touch.finger == finger && !isDown) place = touch.position;
    input.SetTouch(finger, place, isDown);
  }
};

}  // namespace engine
