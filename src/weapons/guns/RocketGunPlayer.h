#pragma once

#include "weapons/guns/ProjectileGun.h"

namespace game {

class BaseEnemy;

// Three rockets a shot, which share the enemies ahead, or fly to where the gun points.
class RocketGunPlayer final : public ProjectileGun {
 public:
  RocketGunPlayer() : ProjectileGun("Rocket") {}
  void OnInit(WeaponProfile& profile, PlayerMain& player) override;
  void OnUpdate(float deltaTime) override;
  void OnShootBullet() override;
  void OnResetBullet() override { cacheGunProfile->OnResetBullet(); }

  BOOST_DESCRIBE_CLASS(RocketGunPlayer, (KorrinWeapon), (), (), ())

 private:
  static constexpr int kRockets = 3;

  void FindTargets();
  void InitRocket(bool isGround);

  Bone bone3;
  Bone bone4;  // where rockets leave
  std::vector<Ref<BaseEnemy>> target;
  float timeCheckAim = 0;  // s since the aim was last dropped
};

}  // namespace game
