#pragma once

#include "weapons/projectiles/StraightBullet.h"

namespace game {

// A pellet of the spread gun.
class BulletSpread final : public StraightBullet {
 public:
  BOOST_DESCRIBE_CLASS(BulletSpread, (StraightBullet), (), (), ())

 protected:
  void Hit(Collider& other) override;
};

}  // namespace game
