#pragma once

#include "weapons/guns/ProjectileGun.h"

namespace game {

// The gun that everybody starts with.
class M4A1GunPlayer final : public ProjectileGun {
 public:
  M4A1GunPlayer() : ProjectileGun("M4A1") {}
  void OnShootBullet() override;

  BOOST_DESCRIBE_CLASS(M4A1GunPlayer, (KorrinWeapon), (), (), ())
};

}  // namespace game
