#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"

namespace game {

// Flies straight, and pushes or hurts what it meets. Its object shows the child "Flight" until
// then, and "Hit" from then on.
class RangeBullet : public Component {
 public:
  float speed = 22;   // units per second
  float push = 1.5f;  // mass times units per second

  void FlyTo(Vec2 direction);
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(RangeBullet, (), (speed, push), (), ())
};

}  // namespace game
