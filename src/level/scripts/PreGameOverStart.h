#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// A line from which the player runs to the end of the level by himself.
class PreGameOverStart : public Component {
 public:
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(PreGameOverStart, (), (), (), ())
};

}  // namespace game
