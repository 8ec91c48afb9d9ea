/*
 * Sets its object to one scale on a press and back to 1 on release, unless the effect is off.
 */
#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/ui/Button.h"

namespace game {

// Takes another size while it is pressed.
class EffUIButton final : public Component, public TouchListener {
 public:
  Ref<Button> button;
  bool enableEffect = true;
  // A scale in itself, not a factor on the present one; at 1, 1 a press changes nothing.
  Vec2 size{1, 1};

  void OnButtonDown(bool isDown) {
    if (enableEffect) object().SetLocalScale(isDown ? size : Vec2{1, 1});
  }

  void Pressed(const Finger&) override { OnButtonDown(true); }
  void Released(const Finger&) override { OnButtonDown(false); }

  BOOST_DESCRIBE_CLASS(EffUIButton, (), (button, enableEffect, size, OnButtonDown), (), ())
};

}  // namespace game
