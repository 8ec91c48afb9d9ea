#pragma once

#include "weapons/projectiles/DirectBullet.h"

namespace game {

// A pellet of the spread gun.
class BulletSpread final : public DirectBullet {
 public:
  BOOST_DESCRIBE_CLASS(BulletSpread, (DirectBullet), (), (), ())

 protected:
  void Hit(Collider& other) override;
};

}  // namespace game
