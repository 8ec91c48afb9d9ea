#pragma once

#include "engine/Layers.h"
#include "weapons/projectiles/Bullet.h"

namespace game {

// Fired by the support plane. However it ends, it bursts.
class BulletWithTail final : public Bullet {
 public:
  LayerMask layerMask;  // what the blast reaches

  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(BulletWithTail, (Bullet), (layerMask), (), ())

 protected:
  void Meet(Collider& other) override;
};

using BulletWithTailCollision = BulletWithTail;  // it looks for contact itself

}  // namespace game
