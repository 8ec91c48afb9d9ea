#pragma once

#include "weapons/guns/ProjectileGun.h"

namespace game {

// Two barrels, which fire one after the other.
class MachineGunPlayer final : public ProjectileGun {
 public:
  MachineGunPlayer() : ProjectileGun("Machine") {}
  void OnInit(WeaponProfile& profile, PlayerMain& player) override;
  void OnShootBullet() override;
  void OnShootBullet2() override;

  BOOST_DESCRIBE_CLASS(MachineGunPlayer, (KorrinWeapon), (), (), ())

 private:
  void Fire(const Shot& shot) const;

  Bone bone3;  // the second muzzle
};

}  // namespace game
