/*
 * Copies the target's position in each frame, and at once when switched on, so that no old place
 * shows. Without a target it stays put.
 */
#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/SceneObject.h"

namespace game {

// Stays where its target is.
class TrackingTarget : public Component {
 public:
  Ref<SceneObject> target;

  void WhenSwitchedOn() override { EachFrame(); }
  void EachFrame() override {
    if (target) object().SetPosition(target->position());
  }

  BOOST_DESCRIBE_CLASS(TrackingTarget, (), (target), (), ())
};

}  // namespace game
