#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/Random.h"

namespace game {

// A rectangle of a map in which enemies may appear, in world units.
class SpawnArea : public Component {
 public:
  Vec2 min, max;

  Vec2 RandomPoint() const { return {RandomReal(min.x, max.x), RandomReal(min.y, max.y)}; }

  BOOST_DESCRIBE_CLASS(SpawnArea, (), (min, max), (), ())
};

}  // namespace game
