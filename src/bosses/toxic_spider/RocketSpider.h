#pragma once

#include <boost/describe/class.hpp>

#include "engine/Layers.h"
#include "weapons/projectiles/Bullet.h"

namespace game {

// A rocket that climbs out of the view and dives at where the player stands then, ever faster.
class RocketSpider final : public Bullet {
 public:
  Ref<SceneObject> mark;  // on the ground, where it dives to
  LayerMask maskGround;

  // Rocket 0 dives a unit to his right, 1 at him, 2 to his left.
  void Init(int id, float damage, float speed, Vec2 direction);
  void OnUpdate(float deltaTime) override;
  void Hide() { object().Switch(false); }

  BOOST_DESCRIBE_CLASS(RocketSpider, (Bullet), (mark, maskGround), (), ())

 private:
  void Meet(Collider& other) override;
  void Dive();

  int id_ = 0;
  bool isDiving_ = false;
  Vec2 impact_;
};

}  // namespace game
