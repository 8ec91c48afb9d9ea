#pragma once

#include "weapons/projectiles/Bullet.h"

namespace game {

// The flash of a small boss. Whatever it meets stops it, an invisible soldier too.
class BulletMiniBoss5_2 final : public Bullet {
 public:
  void InitObject() override;
  void OnUpdate(float deltaTime) override;

  BOOST_DESCRIBE_CLASS(BulletMiniBoss5_2, (Bullet), (), (), ())

 protected:
  void Meet(Collider& other) override;
};

}  // namespace game
