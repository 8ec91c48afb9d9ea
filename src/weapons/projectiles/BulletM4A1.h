#pragma once

#include "weapons/projectiles/DirectBullet.h"

namespace game {

// Leaves the muzzle very fast, so that it reaches whoever stands near at once.
class BulletM4A1 final : public DirectBullet {
 public:
  BulletM4A1() { ScaleSpeed = 5; }
  // From a soldier that the computer drives.
  void OnInitNPC(PlayerMain& player, Vec2 Direction, float Damaged, float Speed);

  BOOST_DESCRIBE_CLASS(BulletM4A1, (DirectBullet), (), (), ())

 protected:
  void ReloadInfor(const CacheGunProfile& gun) override;
  void Hit(Collider& other) override;
};

}  // namespace game
