#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Marks a platform, for whoever draws the level.
class Obstacle1 : public Component {
 public:
  BOOST_DESCRIBE_CLASS(Obstacle1, (), (), (), ())
};

}  // namespace game
