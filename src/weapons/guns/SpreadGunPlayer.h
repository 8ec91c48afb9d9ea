#pragma once

#include "weapons/guns/ProjectileGun.h"

namespace game {

// Three pellets a shot.
class SpreadGunPlayer final : public ProjectileGun {
 public:
  SpreadGunPlayer() : ProjectileGun("Shotgun") {}
  void OnShootBullet() override;

  BOOST_DESCRIBE_CLASS(SpreadGunPlayer, (KorrinWeapon), (), (), ())
};

}  // namespace game
