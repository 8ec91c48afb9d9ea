#pragma once

#include "weapons/projectiles/Bullet.h"

namespace game {

// The lightning that bosses throw. It lives long out of view, and may come back.
class BulletLightning final : public Bullet {
 public:
  void Init(float damage, float speed, Vec2 pos, Vec2 direction);
  void OnUpdate(float deltaTime) override;

  BOOST_DESCRIBE_CLASS(BulletLightning, (Bullet), (), (), ())

 protected:
  void Meet(Collider& other) override;
};

}  // namespace game
