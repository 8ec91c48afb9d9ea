/*
 * Declares a projectile gun that adds a laser sight and charges its own bullets.
 */
#pragma once

#include "weapons/guns/ProjectileGun.h"

namespace game {

// Its shots go through enemies.
class SniperGunPlayer final : public ProjectileGun {
 public:
  Ref<SceneObject> lineLaserSniper;  // the sight

  SniperGunPlayer() : ProjectileGun("Sniper") {}
  void OnInit(WeaponProfile& profile, PlayerMain& player) override;
  void OnUpdate(float deltaTime) override;
  void OnShootBullet() override;
  void OnRelease() override;
  void OnResetBullet() override { cacheGunProfile->OnResetBullet(); }

  BOOST_DESCRIBE_CLASS(SniperGunPlayer, (KorrinWeapon), (lineLaserSniper), (), ())

 private:
  // Gives the sight its position only; its angle comes from bone1 and bone2.
  Bone boneLaser;
};

}  // namespace game
