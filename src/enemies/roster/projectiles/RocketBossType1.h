#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "weapons/projectiles/Projectile.h"

namespace game {

// The homing rocket of tanks and bosses. It strays a little, hunts its target for a while, and then
// flies straight on, ever faster.
class RocketBossType1 : public Projectile {
 public:
  float timeTarget = 1;  // s for which it hunts
  Ref<Drawable> renderer;

  // It strays for `timeDelayTarget` seconds.
  void Init(const Ref<SceneObject>& target, std::function<void(RocketBossType1&)> onHide,
            float damage, float speed, Vec2 direction, Vec2 position, float timeDelayTarget);
  float TimeTarget() const { return timeTarget; }
  void SetTimeTarget(float seconds) { timeTarget = coolDownTarget_ = seconds; }
  void Hide() { object().Switch(false); }

  void OnUpdate(float deltaTime) override;
  void TriggerEntered(Collider& other) override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(RocketBossType1, (), (timeTarget, renderer), (), ())

 private:
  void Steer(float deltaTime);
  void RotateTo(float targetZ, float time, float deltaTime);
  Vec2 Impact(Vec2 direction, int layer) const;

  std::function<void(RocketBossType1&)> OnHide;
  Ref<SceneObject> target_;
  float speed_ = 0;  // units/s
  float damage_ = 0;
  float strayAngle_ = 0;           // degrees
  float turnSpeed_ = 0;            // degrees/s
  float coolDownDelayTarget_ = 0;  // s until it begins to hunt
  float coolDownTarget_ = 0;       // s that it still hunts
  float coolDownHide_ = 0;         // s that it may still spend out of view
};

}  // namespace game
