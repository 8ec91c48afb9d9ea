#pragma once

#include <vector>

#include "weapons/projectiles/BaseBullet.h"
#include "weapons/projectiles/BulletScaleWithTexture.h"

namespace game {

class CacheGunProfile;

// A shot that flies straight on until it meets something, leaves the view or has lived its time. It
// starts small, at the muzzle, and grows on its way. Its kinds differ by what they do to what they
// meet; their looks and numbers stand in their templates.
class DirectBullet : public BaseBullet {
 public:
  float startScale = 0.6f;
  float growthDistance = 0.5f;  // units from the muzzle
  float growthSpeed = 10;       // of the scale, each second
  float lifetime = 1;           // s
  float volume = 0.2f;
  std::vector<Asset<Sprite>> textures;  // by tier of the gun
  Ref<BulletScaleWithTexture> bulletScale;

  void OnInit(PlayerMain& player, Vec2 Direction, float offsetAngle, bool hasDamage) override;
  void OnUpdate(float deltaTime) override;

  BOOST_DESCRIBE_CLASS(DirectBullet, (BaseBullet),
                       (startScale, growthDistance, growthSpeed, lifetime, volume, textures,
                        bulletScale),
                       (), ())

 protected:
  // Draws the damage of this shot from the gun that fires it.
  virtual void ReloadInfor(const CacheGunProfile& gun);
  virtual int Look(const CacheGunProfile& gun) const;
  virtual bool IsIgnored(const Collider& other) const;
  virtual void Hit(Collider& other) = 0;
  void Meet(Collider& other) final;

  // Damage and a blast; armour and walls only give sparks. It ends the flight.
  void Strike(Collider& other, EWeapon weapon, Vec2 blast);

  float ScaleSpeed = 1;  // until it is away from the muzzle
  bool isAway = false;

 private:
  Vec2 posBegin;
};

}  // namespace game
