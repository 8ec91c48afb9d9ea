/*
 * A DirectBullet that passes through walls and has its own way to hit.
 */
#pragma once

#include "weapons/projectiles/DirectBullet.h"

namespace game {

// Freezes those who can be frozen.
class BulletIce final : public DirectBullet {
 public:
  // In the tutorial its damage and speed are fixed.
  void OnInit(PlayerMain& player, Vec2 Direction, float offsetAngle, bool hasDamage) override;

  BOOST_DESCRIBE_CLASS(BulletIce, (DirectBullet), (), (), ())

 protected:
  bool IsIgnored(const Collider& other) const override;
  void Hit(Collider& other) override;
};

}  // namespace game
