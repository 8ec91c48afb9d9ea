#pragma once

#include <boost/describe/class.hpp>

#include "weapons/projectiles/Bullet.h"

namespace game {

// A shot of Iron Mech's volleys. It eases down to half of its speed.
class BulletBoss1_6 final : public Bullet {
 public:
  void SetValue(Vec2 pos, Vec2 direction, float damage, float speed);
  void OnUpdate(float deltaTime) override;

  BOOST_DESCRIBE_CLASS(BulletBoss1_6, (Bullet), (), (), ())

 private:
  void Meet(Collider& other) override;

  float lateSpeed_ = 0;  // units/s
  float smoothVelo_ = 0;
};

}  // namespace game
