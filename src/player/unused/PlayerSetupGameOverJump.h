#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Makes the soldier jump once, on his run to the plane.
class PlayerSetupGameOverJump : public Component {
 public:
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(PlayerSetupGameOverJump, (), (), (), ())
};

}  // namespace game
