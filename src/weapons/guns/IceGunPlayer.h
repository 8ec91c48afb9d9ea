/*
 * Declares a projectile gun that adds just its name and its own shot to the base.
 */
#pragma once

#include "weapons/guns/ProjectileGun.h"

namespace game {

// Freezes enemies.
class IceGunPlayer final : public ProjectileGun {
 public:
  IceGunPlayer() : ProjectileGun("Ice") {}
  void OnShootBullet() override;

  BOOST_DESCRIBE_CLASS(IceGunPlayer, (KorrinWeapon), (), (), ())
};

}  // namespace game
