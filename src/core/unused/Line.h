#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"

namespace game {

// Two points for whoever draws a scene.
class Line : public Component {
 public:
  Vec2 p0;
  Vec2 p1;

  BOOST_DESCRIBE_CLASS(Line, (), (p0, p1), (), ())
};

}  // namespace game
