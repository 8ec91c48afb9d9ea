#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "enemies/roster/projectiles/Bomb.h"
#include "engine/Component.h"

namespace game {

// The blast of a bomb. It spares the side that threw it, but never a barrel.
class GrenadesAttack : public Component {
 public:
  Ref<Bomb> bombScript;

  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(GrenadesAttack, (), (bombScript), (), ())
};

}  // namespace game
