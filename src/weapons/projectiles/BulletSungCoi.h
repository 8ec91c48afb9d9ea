#pragma once

#include "weapons/projectiles/Bullet.h"

namespace game {

// A mortar's shell: it turns until it falls straight down, more or less, and bursts.
class BulletSungCoi final : public Bullet {
 public:
  void Init(float speed, float damage, float timeRotateToTaget, Vec2 pos, Vec2 direction);
  void OnUpdate(float deltaTime) override;

  BOOST_DESCRIBE_CLASS(BulletSungCoi, (Bullet), (), (), ())

 protected:
  void Meet(Collider& other) override;

 private:
  float heading = 0;       // degrees from straight up, 0 to 360
  float targetRotate = 0;  // the heading that it turns to
  float speedRotate = 0;   // degrees/s
};

}  // namespace game
