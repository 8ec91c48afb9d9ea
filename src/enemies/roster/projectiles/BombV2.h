#pragma once

#include <boost/describe/class.hpp>

#include "engine/Layers.h"
#include "weapons/projectiles/Projectile.h"

namespace engine {
class FrameAnimator;
}

namespace game {

class BombV2_Toxic;

// A bomb that lies in a cloud of poison and bursts once it has been at rest for a while.
class BombV2 : public Projectile {
 public:
  Ref<FrameAnimator> anim;  // has the states "Normal" and "Active"
  Ref<BombV2_Toxic> bombV2_Toxic;
  LayerMask layerMask;  // what the blast hurts

  void OnInit(float damage);

  void OnUpdate(float deltaTime) override;
  void Collided(const Collision& collision) override;

  BOOST_DESCRIBE_CLASS(BombV2, (), (anim, bombV2_Toxic, layerMask), (), ())

 private:
  void Explode();

  float timeCountDown_ = 0;  // s
  float damage_ = 0;
};

}  // namespace game
