#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Here the run ends, and with it the level, or the fight with the boss begins.
class PreGameOverEnd : public Component {
 public:
  bool isOnEnd = false;  // he was here

  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(PreGameOverEnd, (), (), (), ())
};

}  // namespace game
