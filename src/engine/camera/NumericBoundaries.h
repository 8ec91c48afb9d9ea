#pragma once

#include <boost/describe/class.hpp>
#include <memory>
#include <optional>
#include <vector>

#include "engine/Component.h"
#include "engine/Math.h"

namespace engine {

// Places for some sides of the view, or for all of them.
struct ViewSides {
  std::optional<float> left, right, top, bottom;
};

// Keeps the sides that it names where it says, in place of the boundaries there. Its keeper may
// move them, and lets go by dropping it.
using ViewHold = std::shared_ptr<ViewSides>;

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

  [[nodiscard]] ViewHold Hold(const ViewSides& sides);  // of two, the later one counts
  void ReleaseAll() { holds_.clear(); }
  bool IsHeld() const;
  Rect InForce() const;  // with all that is held

  // The nearest center of a view of this size that stays inside. If it is too large, the middle.
  Vec2 Clamp(Vec2 center, Vec2 viewSize) const;

  BOOST_DESCRIBE_CLASS(NumericBoundaries, (),
                       (LeftBoundary, RightBoundary, TopBoundary, BottomBoundary, usesLeft,
                        usesRight, usesTop, usesBottom),
                       (), ())

 private:
  std::vector<std::weak_ptr<const ViewSides>> holds_;
};

}  // namespace engine
