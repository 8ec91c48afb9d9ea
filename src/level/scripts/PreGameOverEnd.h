#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// A line where the run ends, and with it the level, or the fight with the boss begins.
class PreGameOverEnd : public Component {
 public:
  bool isOnEnd = false;  // he was here

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(PreGameOverEnd, (), (), (), ())
};

}  // namespace game
