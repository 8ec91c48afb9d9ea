#pragma once

#include "engine/Layers.h"
#include "weapons/guns/ContinuousGun.h"

namespace game {

class BaseEnemy;
class LightningBoltScript;

// A bolt to the first enemy in its line, which leaps on to those around him.
class ThunderGunPlayer final : public ContinuousGun {
 public:
  Ref<LightningBoltScript> lightningScript;
  LayerMask layerMask;  // what stops the bolt

  ThunderGunPlayer() : ContinuousGun("Thunder") {}
  void OnInit(WeaponProfile& profile, PlayerMain& player) override;
  void OnRelease() override;
  void OnCreateBullet();
  void HitEnemy(BaseEnemy& enemy);
  // The copy of a remote soldier is told both.
  void SetLightningLine(Vec2 StartPosition, Vec2 EndPosition);
  void ReleaseGun();

  BOOST_DESCRIBE_CLASS(ThunderGunPlayer, (KorrinWeapon), (lightningScript, layerMask), (), ())

 private:
  void Work() override { OnCreateBullet(); }
  void Rest() override { ReleaseGun(); }
  bool PayTick();
  void Break(const Collider& scenery);
  void UpdateChain();
  void Shock();
  void DropTarget();

  Ref<BaseEnemy> TargetEnemy;
};

}  // namespace game
