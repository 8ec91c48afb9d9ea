/*
 * Sets its height within its parent from the level time: 1.5 s up from 0 to 0.3 units, then as
 * long down again.
 */
#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "engine/World.h"

namespace game {

// Rides the swell.
class CargoShip : public Component {
 public:
  void EachFrame() override {
    constexpr float kSpeed = 0.2f;  // units/s
    constexpr float kSwell = 0.3f;
    object().SetLocalPosition({object().localPosition().x, PingPong(LevelTime() * kSpeed, kSwell)});
  }

  BOOST_DESCRIBE_CLASS(CargoShip, (), (), (), ())
};

}  // namespace game
