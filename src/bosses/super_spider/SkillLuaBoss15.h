#pragma once

#include <boost/describe/class.hpp>

#include "engine/skeleton/Skeleton.h"
#include "weapons/projectiles/Projectile.h"

namespace game {

// A blob of fire that drops to the ground and rolls along it, through whoever stands there.
class SkillLuaBoss15 final : public Projectile {
 public:
  Ref<Skeleton> ske;  // its first clip burns, its second bursts

  void Run(float damage, float veloX);
  void OnUpdate(float deltaTime) override;
  void Hide() { object().Switch(false); }

  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(SkillLuaBoss15, (Projectile), (ske), (), ())

 private:
  float damage_ = 0;
  float veloX_ = 0;  // units/s
  Vec2 velocity_;
  bool isRolling_ = false;
  float coolDown_ = 0;  // s that it may still spend out of view
};

}  // namespace game
