#pragma once

#include <boost/describe/class.hpp>

#include "weapons/projectiles/Bullet.h"

namespace game {

// A shell that flies straight for a moment and then bends down, ever more sharply.
class BulletLuu final : public Bullet {
 public:
  using Bullet::InitObject;
  void InitObject(float damage, float speed, float lineTime, Vec2 direction);
  void OnUpdate(float deltaTime) override;
  void Hide(bool showEff);

  BOOST_DESCRIBE_CLASS(BulletLuu, (Bullet), (), (), ())

 private:
  void Meet(Collider& other) override;

  float lineTime_ = 0;     // s that it still flies straight
  float speedRotate_ = 0;  // degrees a frame
};

}  // namespace game
