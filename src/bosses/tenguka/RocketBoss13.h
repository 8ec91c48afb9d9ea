#pragma once

#include <boost/describe/class.hpp>

#include "weapons/projectiles/Projectile.h"

namespace game {

// Tenguka's rocket: it rises, tips over, hunts for a while, and then keeps its course.
class RocketBoss13 final : public Projectile {
 public:
  using Projectile::InitObject;
  // `delay` runs down by a hundredth each frame; then the hunt begins.
  void InitObject(const Ref<SceneObject>& target, float damage, float startSpeed, float delay,
                  Vec2 heading);
  void OnUpdate(float deltaTime) override;
  void InActive() { object().Switch(false); }

  BOOST_DESCRIBE_CLASS(RocketBoss13, (Projectile), (), (), ())

 private:
  void Meet(Collider& other) override;

  Ref<SceneObject> target_;
  float damage_ = 0;
  float speed_ = 0;  // units/s
  float delay_ = 0;
  float course_ = 0;        // degrees that it turns toward
  float agility_ = 0;       // share of the way there, each frame
  float coolDownHide_ = 0;  // s that it may still spend out of view
};

}  // namespace game
