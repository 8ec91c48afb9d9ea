#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "engine/Layers.h"
#include "weapons/projectiles/Projectile.h"

namespace engine {
class FrameAnimator;
}

namespace game {

// The space ship's mine bounces once, lies blinking for a moment, and goes off.
class BombCicle1 final : public Projectile {
 public:
  float g = -5;  // units/s²
  Ref<FrameAnimator> animation;
  LayerMask obstacleMask;  // platforms, through which it may slip

  void Init(float damage, float delay, Vec2 position, float size,
            std::function<void(BombCicle1&)> callback = {});

  void OnUpdate(float deltaTime) override;
  void TriggerEntered(Collider& other) override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(BombCicle1, (), (g, animation, obstacleMask), (), ())

 private:
  enum class Phase { Falling, Bouncing, Lying };

  void Fall(float deltaTime);
  void Explode();

  std::function<void(BombCicle1&)> callback_;  // when it is gone
  Phase phase_ = Phase::Falling;
  float damage_ = 0;
  float delay_ = 0;  // s that it still lies
  float size_ = 1;
  float speed_ = 0;  // units/s, upward
  int obstacleContact_ = 0;
};

}  // namespace game
