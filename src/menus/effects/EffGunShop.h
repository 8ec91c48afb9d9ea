#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/SceneObject.h"

namespace game {

// A decoration that spins.
class EffGunShop final : public Component {
 public:
  float speed = 1;  // degrees a frame

  void EachFrame() override {
    object().SetLocalRotation(Repeat(object().localRotation() + speed, 360));
  }

  BOOST_DESCRIBE_CLASS(EffGunShop, (), (speed), (), ())
};

}  // namespace game
