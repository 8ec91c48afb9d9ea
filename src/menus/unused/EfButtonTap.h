/*
 * Scales its object up by a fifth on a press and sets it back on release.
 */
#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/SceneObject.h"
#include "engine/ui/TouchListener.h"

namespace game {

// Grows under a finger.
class EfButtonTap final : public Component, public TouchListener {
 public:
  // The growth multiplies the present scale but the release sets 1 outright, so the resting scale
  // has to be 1.
  void OnButtonDown() { object().SetLocalScale(object().localScale() * 1.2f); }
  void OnButtonUp() { object().SetLocalScale({1, 1}); }

  void Pressed(const Finger&) override { OnButtonDown(); }
  void Released(const Finger&) override { OnButtonUp(); }

  BOOST_DESCRIBE_CLASS(EfButtonTap, (), (OnButtonDown, OnButtonUp), (), ())
};

}  // namespace game
