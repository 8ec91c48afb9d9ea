#pragma once

#include <optional>

#include "engine/Math.h"

struct b2RayCastInput;
class b2Shape;

namespace engine {

// A shape where it stands, and what it meets there.
struct Figure {
  struct Hit {
    float part;  // of the way
    Vec2 normal;
  };

  // The axis is the direction in which its right-hand side lies.
  Figure(const b2Shape& shape, Vec2 place, Vec2 axis = {1, 0});
  Figure(const b2Shape& shape, Vec2 place, Vec2 axis, const Rect& bounds)
      : shape(shape), place(place), axis(axis), bounds(bounds) {}

  bool Overlaps(const Figure& other) const;
  std::optional<Hit> MeetRay(const b2RayCastInput& ray) const;
  // A circle on its way across an area.
  std::optional<Hit> MeetCircle(const Figure& circle, Vec2 way, const Rect& passed) const;

  const b2Shape& shape;
  const Vec2 place, axis;
  const Rect bounds;
};

}  // namespace engine
