#pragma once

#include "weapons/guns/ProjectileGun.h"

namespace game {

// Its grenades blow up among the enemies.
class MglGunPlayer final : public ProjectileGun {
 public:
  MglGunPlayer() : ProjectileGun("MGL140") {}
  void OnShootBullet() override;

  BOOST_DESCRIBE_CLASS(MglGunPlayer, (KorrinWeapon), (), (), ())
};

}  // namespace game
