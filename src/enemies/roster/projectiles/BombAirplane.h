#pragma once

#include <boost/describe/class.hpp>

#include "engine/draw/Painter.h"
#include "weapons/projectiles/Projectile.h"

namespace game {

// A bomb from the sky. Its nose is its lower end.
class BombAirplane final : public Projectile {
 public:
  Ref<Drawable> mSprite;
  Ref<Collider> mCollider;
  float radius = 0;  // as it was asked for; every blast reaches equally far

  // One that a plane drops slides on to the left at first.
  void Init(float radius, float damage, bool isAirBomb);
  void SetPause() { OnPause(); }
  void SetResume() { OnResume(); }

  void OnUpdate(float deltaTime) override;
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(BombAirplane, (), (mSprite, mCollider), (), ())

 private:
  void Burst();
  Routine Active(float time);  // explodes, and is gone after that many seconds

  float damage_ = 0;
  float speed_ = 0;       // units/s along its up axis
  float veloSmooth_ = 0;  // degrees/s
};

}  // namespace game
