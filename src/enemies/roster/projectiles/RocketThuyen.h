#pragma once

#include <boost/describe/class.hpp>

#include "engine/motion/Curve.h"
#include "weapons/projectiles/Projectile.h"

namespace game {

// The boat's rocket is tossed up along a curve, turns its nose to the player, and dashes at him.
class RocketThuyen final : public Projectile {
 public:
  Curve curveX;  // units from the launcher, over the first second
  Curve curveY;

  void Init(float damage, float speed, Vec2 position, Vec2 direction);
  void LockKorrin();

  void OnUpdate(float deltaTime) override;
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(RocketThuyen, (), (curveX, curveY), (), ())

 private:
  float damage_ = 0;
  float speed_ = 0;   // units/s
  float rotate_ = 0;  // degrees that it turns toward
  Vec2 launchedAt_;
  float side_ = 1;          // to which its curve leads
  float time_ = 0;          // s of flight
  float coolDownHide_ = 0;  // s that it may still spend out of view
};

}  // namespace game
