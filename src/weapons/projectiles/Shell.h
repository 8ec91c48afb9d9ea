#pragma once

#include "engine/Layers.h"
#include "weapons/projectiles/BaseBullet.h"

namespace game {

class CacheGunProfile;

// A shot that hurts all around where it ends, not what it touches.
class Shell : public BaseBullet {
 public:
  static constexpr float Radis_Damage = 1.5f;  // units
  static constexpr float kLifetime = 1;        // s

  LayerMask maskEnemy;  // what the blast reaches
  float volume = 0.7f;

  void OnInit(PlayerMain& player, Vec2 Direction, float offsetAngle, bool hasDamage) final;
  void ReloadInfor();  // draws the damage of this shot

  BOOST_DESCRIBE_CLASS(Shell, (BaseBullet), (maskEnemy, volume), (), ())

 protected:
  virtual void Launch(int rank) = 0;
  void Blast(Vec2 center, float radius, float damage, EWeapon weapon) const;

 private:
  const CacheGunProfile& gun() const;
};

// Shells and their fragments fly through platforms and through their own side.
bool LetsShellsPass(const Collider& other);

}  // namespace game
