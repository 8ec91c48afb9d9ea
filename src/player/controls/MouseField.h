#pragma once

#include <boost/describe/class.hpp>
#include <optional>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/ui/Fingers.h"

namespace game {

// Lies below all controls, for who plays with keys: where he holds the mouse beside them, he fires.
class MouseField : public Component, public TouchListener {
 public:
  const std::optional<Vec2>& held() const { return held_; }  // pixels

  void Pressed(const Finger& finger) override { Held(finger); }
  void Held(const Finger& finger) override {
    if (finger.id == Fingers::kMouse) held_ = finger.pixels;
  }
  void Released(const Finger&) override { held_.reset(); }
  void WhenSwitchedOff() override { held_.reset(); }

  BOOST_DESCRIBE_CLASS(MouseField, (), (), (), ())

 private:
  std::optional<Vec2> held_;
};

}  // namespace game
