#pragma once

#include "weapons/projectiles/DirectBullet.h"

namespace game {

// One of many: it deals half of what the gun is worth.
class BulletMachine final : public DirectBullet {
 public:
  BOOST_DESCRIBE_CLASS(BulletMachine, (DirectBullet), (), (), ())

 protected:
  void ReloadInfor(const CacheGunProfile& gun) override;
  int Look(const CacheGunProfile& gun) const override;
  void Hit(Collider& other) override;
};

}  // namespace game
