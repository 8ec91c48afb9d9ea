#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "engine/Component.h"
#include "engine/motion/Curve.h"

namespace engine {

// A smooth way through points of the scene. One that repeats leads from its last point to its
// first.
class SplinePath : public Component {
 public:
  std::vector<Vec2> points;  // in the object's space; they stay from the first use on
  Loop loop = Loop::None;

  float length();                    // in the units of `points`
  Vec2 PointAt(float distance);      // in the world
  Vec2 DirectionAt(float distance);  // in the world, of length 1

  BOOST_DESCRIBE_CLASS(SplinePath, (), (points, loop), (), ())

 private:
  void Measure();
  Vec2 LocalPointAt(float distance);

  std::vector<Vec2> places_;      // many points close together on the way,
  std::vector<float> distances_;  // and how far each of them is from the start
};

}  // namespace engine
