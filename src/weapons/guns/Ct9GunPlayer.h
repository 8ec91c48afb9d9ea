#pragma once

#include "weapons/guns/ProjectileGun.h"

namespace game {

// A ball of plasma, and one more for each rank, which weave around it.
class Ct9GunPlayer final : public ProjectileGun {
 public:
  Ct9GunPlayer() : ProjectileGun("Ct9") {}
  void OnShootBullet() override;

  BOOST_DESCRIBE_CLASS(Ct9GunPlayer, (KorrinWeapon), (), (), ())
};

}  // namespace game
