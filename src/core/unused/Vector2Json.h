#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"

namespace game {

// A point, written as two fields.
class Vector2Json : public Component {
 public:
  float x = 0;
  float y = 0;

  Vec2 Vt2() const { return {x, y}; }

  BOOST_DESCRIBE_CLASS(Vector2Json, (), (x, y), (), ())
};

}  // namespace game
