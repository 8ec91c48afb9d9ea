#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"

namespace game {

// A radar dish.
class Rada : public Component {
 public:
  float speed = 1;  // degrees a frame

  void EachFrame() override {
    if (!object().IsHeld()) object().SetLocalRotation(object().localRotation() - speed);
  }

  BOOST_DESCRIBE_CLASS(Rada, (), (speed), (), ())
};

}  // namespace game
