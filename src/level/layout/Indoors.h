#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Marks a wall that hides the backdrop: what stands before it is under a roof.
class Indoors : public Component {
 public:
  BOOST_DESCRIBE_CLASS(Indoors, (), (), (), ())
};

// Before such a wall, or where the backdrop has no horizon.
bool IsIndoors(Vec2 place);

}  // namespace game
