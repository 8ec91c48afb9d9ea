/*
 * Turns its object by a fixed step in each frame in which it is not held, however long the frame
 * took.
 */
#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/SceneObject.h"

namespace game {

class RotateObject : public Component {
 public:
  float velocity = -3;  // degrees a frame

  void EachFrame() override {
    if (!object().IsHeld()) object().SetLocalRotation(object().localRotation() + velocity);
  }

  BOOST_DESCRIBE_CLASS(RotateObject, (), (velocity), (), ())
};

}  // namespace game
