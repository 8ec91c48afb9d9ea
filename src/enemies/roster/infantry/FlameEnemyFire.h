#pragma once

#include <boost/describe/class.hpp>

#include "core/CachingComponent.h"
#include "engine/Math.h"

namespace engine {
class ParticleSystem;
}

namespace game {

// The stream of a flame-thrower. It burns whoever of the player's side stands in it.
class FlameEnemyFire : public CachingComponent {
 public:
  bool isInit = false;  // it is lit
  Ref<engine::ParticleSystem> particle;

  void Active(float damage, Vec2 position, float rotation);  // damage a second
  void Off();
  void OnUpdate(Vec2 position, float rotation);

  void TriggerHeld(Collider& other) override;

  BOOST_DESCRIBE_CLASS(FlameEnemyFire, (), (particle), (), ())

 private:
  float damage_ = 0;
};

}  // namespace game
