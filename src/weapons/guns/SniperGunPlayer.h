#pragma once

#include "weapons/guns/ProjectileGun.h"

namespace game {

// Its shots go through enemies.
class SniperGunPlayer final : public ProjectileGun {
 public:
  SniperGunPlayer() : ProjectileGun("Sniper") {}
  void OnInit(WeaponProfile& profile, PlayerMain& player) override;
  void OnShootBullet() override;
  void OnResetBullet() override { cacheGunProfile->OnResetBullet(); }

  BOOST_DESCRIBE_CLASS(SniperGunPlayer, (KorrinWeapon), (), (), ())
};

}  // namespace game
