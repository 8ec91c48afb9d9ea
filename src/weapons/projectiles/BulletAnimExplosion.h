#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

class BulletAnim;

// The blast of a bomb, which hurts the first soldier who walks into it.
class BulletAnimExplosion final : public Component {
 public:
  Ref<BulletAnim> bullet;

  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(BulletAnimExplosion, (), (bullet), (), ())
};

}  // namespace game
