#pragma once

#include <boost/describe/class.hpp>

#include "engine/Layers.h"
#include "weapons/projectiles/Bullet.h"

namespace engine {
class SoundClip;
}

namespace game {

// A rocket that climbs out of sight and comes straight down near its target, on a marked spot.
class RocketBoss1_3 final : public Bullet {
 public:
  LayerMask mask;  // the ground
  Ref<SceneObject> transformWarning;
  Ref<ParticleSystem> particles;
  Asset<SoundClip> clip;

  using Bullet::InitObject;
  // It climbs for `timeDelay` seconds.
  void InitObject(const Ref<SceneObject>& target, float damage, float startSpeed, float timeDelay,
                  Vec2 direction);
  void OnUpdate(float deltaTime) override;

  BOOST_DESCRIBE_CLASS(RocketBoss1_3, (Bullet), (mask, transformWarning, particles, clip), (), ())

 private:
  void Meet(Collider& other) override;
  void TurnDown();
  void Explode(const Collider& met);

  Ref<SceneObject> target_;
  float timeDelay_ = 0;  // s
};

}  // namespace game
