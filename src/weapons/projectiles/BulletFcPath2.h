#pragma once

#include <boost/describe/class.hpp>

#include "weapons/projectiles/Projectile.h"

namespace game {

class CustomBulletSpriteMaterial;
class PlayerMain;

// A fragment of a `BulletFc`.
class BulletFcPath2 final : public Projectile {
 public:
  Ref<CustomBulletSpriteMaterial> customBulletSpriteMat;

  // It flies `angle` degrees aside of `direction`.
  void Init(PlayerMain& player, Vec2 direction, float angle, const Ref<Collider>& igroneColl,
            bool hasDamage);
  void OnUpdate(float deltaTime) override;

  BOOST_DESCRIBE_CLASS(BulletFcPath2, (Projectile), (customBulletSpriteMat), (), ())

 private:
  void Meet(Collider& other) override;

  Ref<Collider> igroneColl;
  float Speed = 0;  // units/s
  float Damaged = 0;
  float timeLeft_ = 0;  // s
};

}  // namespace game
