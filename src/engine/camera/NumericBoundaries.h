#pragma once

#include <boost/describe/class.hpp>

#include "engine/Component.h"
#include "engine/Math.h"

namespace engine {

// Lines that the edges of the view do not cross. It stands on the camera's object.
class NumericBoundaries : public Component {
 public:
  float LeftBoundary = -10;
  float RightBoundary = 10;
  float TopBoundary = 10;
  float BottomBoundary = -10;
  bool usesLeft = true;
  bool usesRight = true;
  bool usesTop = true;
  bool usesBottom = true;

  // The nearest center of a view of this size that stays inside. If it is too large, the middle.
  Vec2 Clamp(Vec2 center, Vec2 viewSize) const;

  BOOST_DESCRIBE_CLASS(NumericBoundaries, (),
                       (LeftBoundary, RightBoundary, TopBoundary, BottomBoundary, usesLeft,
                        usesRight, usesTop, usesBottom),
                       (), ())
};

}  // namespace engine
