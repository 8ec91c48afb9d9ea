#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "weapons/projectiles/Bullet.h"

namespace game {

// A shell that only flies.
class BulletTank : public Bullet {
 public:
  BOOST_DESCRIBE_CLASS(BulletTank, (Bullet), (), (), ())
};

}  // namespace game
