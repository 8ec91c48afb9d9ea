#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "engine/draw/Ribbon.h"

namespace engine {

// A line through several points: beams, sights, lightning, the edge of a meadow.
class LineRenderer : public Drawable {
 public:
  std::vector<Vec2> points;
  bool isLocal = false;  // points move, turn and grow with the object; else they are in the world
  float width = 0.1f;    // world units
  Color startColor;
  Color endColor;
  std::vector<Material> materials{1};  // drawn over one another

  void Draw(Painter& painter) override;
  Rect Bounds() const override;

  BOOST_DESCRIBE_CLASS(LineRenderer, (Drawable),
                       (points, isLocal, width, startColor, endColor, materials), (), ())

 private:
  void Lay() const;
  mutable Ribbon ribbon_;
};

}  // namespace engine
