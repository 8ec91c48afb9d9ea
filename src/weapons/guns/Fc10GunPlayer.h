/*
 * Declares a projectile gun with counted ammunition: shooting spends a round, and a reset fills
 * the magazine again.
 */
#pragma once

#include "weapons/guns/ProjectileGun.h"

namespace game {

// Its shells burst into fragments.
class Fc10GunPlayer final : public ProjectileGun {
 public:
  Fc10GunPlayer() : ProjectileGun("Fc10") {}
  void OnShootBullet() override;
  // Sets both the count and the capacity from the profile.
  void OnResetBullet() override { cacheGunProfile->OnResetBullet(); }

  BOOST_DESCRIBE_CLASS(Fc10GunPlayer, (KorrinWeapon), (), (), ())
};

}  // namespace game
