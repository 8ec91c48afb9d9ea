#pragma once

#include <boost/describe/class.hpp>

#include "engine/Layers.h"
#include "engine/Resources.h"
#include "weapons/projectiles/Projectile.h"

namespace engine {
class SoundClip;
}

namespace game {

// Sun Ray's mine goes off at a touch, or some time after it last hit the ground.
class BombBoss4_1 final : public Projectile {
 public:
  float Damage = 120;  // at every difficulty
  Vec2 toss;           // the least and the most speed to the right with which it sets out, units/s
  LayerMask layerMask;
  Asset<SoundClip> audioGround;

  void OnInit();
  void OnUpdate(float deltaTime) override;
  void Collided(const Collision& collision) override;

  BOOST_DESCRIBE_CLASS(BombBoss4_1, (Projectile), (Damage, toss, layerMask, audioGround), (), ())

 private:
  void Explode();

  float fuse_ = 0;  // s
};

}  // namespace game
