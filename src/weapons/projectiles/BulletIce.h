#pragma once

#include "weapons/projectiles/StraightBullet.h"

namespace game {

// Freezes those who can be frozen.
class BulletIce final : public StraightBullet {
 public:
  void OnInit(PlayerMain& player, Vec2 Direction, float offsetAngle, bool hasDamage) override;

  BOOST_DESCRIBE_CLASS(BulletIce, (StraightBullet), (), (), ())

 protected:
  bool IsIgnored(const Collider& other) const override;
  void Hit(Collider& other) override;
};

}  // namespace game
