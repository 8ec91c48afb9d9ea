#pragma once

#include <boost/describe/class.hpp>

#include "engine/skeleton/Skeleton.h"
#include "weapons/projectiles/Projectile.h"

namespace game {

class BossParts;

// A ball of sunfire, of either Sun Ray.
class BulletBoss4_1 final : public Projectile {
 public:
  // One from each ray of the wheel, away from its hub.
  static void Scatter(BossParts& parts, Skeleton& wheel, float damage, float speed);

  void Shoot(Vec2 direction, float Damage, float Speed_Bullet);
  void OnUpdate(float deltaTime) override;

  BOOST_DESCRIBE_CLASS(BulletBoss4_1, (Projectile), (), (), ())

 private:
  void Meet(Collider& other) override;

  float damage_ = 0;
  Vec2 velocity_;
  float timeLeft_ = 0;  // s
};

}  // namespace game
