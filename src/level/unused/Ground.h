#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Marks firm ground, for whoever draws the level.
class Ground : public Component {
 public:
  BOOST_DESCRIBE_CLASS(Ground, (), (), (), ())
};

}  // namespace game
