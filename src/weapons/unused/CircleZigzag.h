#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"

namespace game {

// A shot that stays where it is, and does no harm.
class CircleZigzag : public Component {
 public:
  float Damage = 0;
  bool isShoot = false;

  void Shoot(Vec2 /*pos*/, Vec2 /*direction*/, float /*Damage*/) {}

  BOOST_DESCRIBE_CLASS(CircleZigzag, (), (Damage, isShoot), (), ())
};

}  // namespace game
