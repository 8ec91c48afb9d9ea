/*
 * Moves its object to the world position of the finger for as long as the finger holds it. Two
 * callbacks, either of which may be empty, tell another component when the hold starts and ends.
 */
#pragma once

#include <functional>

#include "core/Game.h"
#include "engine/ui/Element.h"
#include "engine/ui/TouchListener.h"

namespace game::CustomControl {

// Stays under the finger that holds it.
class UIDrag : public Component, public TouchListener {
 public:
  std::function<void()> OnStartDrag, OnEndDrag;
  bool isDragging = false;

  void Pressed(const Finger&) override {
    isDragging = true;
    if (OnStartDrag) OnStartDrag();
  }
  void Held(const Finger& finger) override { object().SetPosition(finger.world); }
  void Released(const Finger&) override {
    isDragging = false;
    if (OnEndDrag) OnEndDrag();
  }

  BOOST_DESCRIBE_CLASS(UIDrag, (), (), (), ())
};

}  // namespace game::CustomControl
