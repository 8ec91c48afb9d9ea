#pragma once

#include <boost/describe/class.hpp>

#include "weapons/projectiles/Bullet.h"

namespace game {

// A shot of the mini boss. Only the player's side stops it; on all else it strikes sparks.
class BulletBossMini final : public Bullet {
 public:
  void InitObject() override;

  BOOST_DESCRIBE_CLASS(BulletBossMini, (Bullet), (), (), ())

 private:
  void Meet(Collider& other) override;

  Ref<Collider> grazed_;
};

}  // namespace game
