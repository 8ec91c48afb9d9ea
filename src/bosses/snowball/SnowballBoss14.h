#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "weapons/projectiles/Projectile.h"

namespace game {

// A ball of snow that rolls straight on, and slows whom it hits.
class SnowballBoss14 final : public Projectile {
 public:
  // The speed is negative to the left. The callback runs when it ends by itself.
  void SnowBall(float speed, float damage, std::function<void()> actionDisable);
  void OnUpdate(float deltaTime) override;
  void InActive();

  BOOST_DESCRIBE_CLASS(SnowballBoss14, (Projectile), (), (), ())

 private:
  void Meet(Collider& other) override;

  std::function<void()> actionDisable_;
  float speed_ = 0;  // units/s
  float damage_ = 0;
  float timeLeft_ = 0;  // s
};

}  // namespace game
