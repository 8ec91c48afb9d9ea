/*
 * Tests one placed shape against another, against a ray and against a moving circle. Box2D looks
 * at one part of a shape at a time, so each test goes through ForEachPartNear, which leaves out
 * the distant edges of a long line; the two Meet methods keep the earliest hit. A figure only
 * refers to its shape, which must outlive it, and its bounds must fit the shape where it stands,
 * because Overlaps rejects by them first.
 */
#include "engine/physics/Figure.h"

#include <box2d/b2_distance.h>
#include <box2d/box2d.h>

namespace engine {
namespace {

b2Vec2 ToBox2D(Vec2 v) { return {v.x, v.y}; }
Vec2 FromBox2D(const b2Vec2& v) { return {v.x, v.y}; }

b2Transform Transform(Vec2 place, Vec2 axis) {
  b2Transform transform;
  transform.p = ToBox2D(place);
  // The axis has length 1, so its x and y are the cosine and sine of the angle: {0, 1} is a
  // quarter turn.
  transform.q.c = axis.x;
  transform.q.s = axis.y;
  return transform;
}

b2Transform TransformOf(const Figure& figure) { return Transform(figure.place, figure.axis); }

Rect BoundsOf(const b2Shape& shape, const b2Transform& place) {
  b2AABB bounds;
  shape.ComputeAABB(&bounds, place, 0);
  for (int part = 1; part < shape.GetChildCount(); ++part) {
    b2AABB more;
    shape.ComputeAABB(&more, place, part);
    bounds.Combine(more);
  }
  return {FromBox2D(bounds.lowerBound), FromBox2D(bounds.upperBound)};
}

// Visits the parts of a figure that come near to an area. Only a line of ground has several.
template <class Visit>
void ForEachPartNear(const Rect& area, const Figure& figure, const Visit& visit) {
  if (figure.shape.GetType() != b2Shape::e_chain) return visit(0);
  const auto& line = static_cast<const b2ChainShape&>(figure.shape);
  const b2Transform place = TransformOf(figure);
  // The area is taken into the space of the line, where it may stand askew. The box around its
  // four corners is then larger than the area, so a part may be visited needlessly, but none is
  // missed.
  const b2Vec2 corner = b2MulT(place, ToBox2D(area.min));
  Rect near{FromBox2D(corner), FromBox2D(corner)};
  for (const Vec2 other : {area.max, Vec2{area.min.x, area.max.y}, Vec2{area.max.x, area.min.y}})
    near = near.With(FromBox2D(b2MulT(place, ToBox2D(other))));
  const Vec2 margin{line.m_radius, line.m_radius};
  near = {near.min - margin, near.max + margin};
  // On which sides of the area a point lies; a part is far if both its ends lie on the same side.
  const auto sides = [&near](const b2Vec2& point) {
    // Left is 1, right 2, below 4, above 8. Ends with 1 and 5 share the left side, so that part is
    // skipped; ends with 1 and 2 share none, and it is visited.
    return (point.x < near.min.x) | (point.x > near.max.x) << 1 | (point.y < near.min.y) << 2 |
           (point.y > near.max.y) << 3;
  };
  int start = sides(line.m_vertices[0]);
  for (int part = 0; part + 1 < line.m_count; ++part) {
    const int end = sides(line.m_vertices[part + 1]);
    if (!(start & end)) visit(part);
    start = end;
  }
}

}  // namespace

Figure::Figure(const b2Shape& shape, Vec2 place, Vec2 axis)
    : Figure(shape, place, axis, BoundsOf(shape, Transform(place, axis))) {}

bool Figure::Overlaps(const Figure& other) const {
  if (!bounds.Overlaps(other.bounds)) return false;
  const b2Transform here = TransformOf(*this);
  const b2Transform there = TransformOf(other);
  bool isFound = false;
  ForEachPartNear(other.bounds, *this, [&](int part) {
    ForEachPartNear(bounds, other, [&](int partOfOther) {
      // The visit cannot be broken off, but after the first overlap no further part is tested.
      isFound = isFound || b2TestOverlap(&shape, part, &other.shape, partOfOther, here, there);
    });
  });
  return isFound;
}

std::optional<Figure::Hit> Figure::MeetRay(const b2RayCastInput& ray) const {
  const b2Transform here = TransformOf(*this);
  // Box2D's ray cast misses a shape that the ray starts in, so this is asked first.
  if (shape.TestPoint(here, ray.p1)) {
    b2Vec2 back = ray.p1 - ray.p2;
    back.Normalize();
    return Hit{0, FromBox2D(back)};
  }
  std::optional<Hit> first;
  const Vec2 start = FromBox2D(ray.p1);
  ForEachPartNear(Rect{start, start}.With(FromBox2D(ray.p2)), *this, [&](int part) {
    b2RayCastOutput hit;
    if (shape.RayCast(&hit, ray, here, part) && (!first || hit.fraction < first->part))
      first = Hit{hit.fraction, FromBox2D(hit.normal)};
  });
  return first;
}

std::optional<Figure::Hit> Figure::MeetCircle(const Figure& circle, Vec2 way,
                                              const Rect& passed) const {
  // Box2D's shape cast reports no hit for shapes that overlap from the start.
  if (circle.Overlaps(*this)) return Hit{0, -way.Normalized()};
  std::optional<Hit> first;
  ForEachPartNear(passed, *this, [&](int part) {
    b2ShapeCastInput cast;
    cast.proxyA.Set(&shape, part);
    cast.proxyB.Set(&circle.shape, 0);
    cast.transformA = TransformOf(*this);
    cast.transformB = TransformOf(circle);
    cast.translationB = ToBox2D(way);
    b2ShapeCastOutput hit;
    if (b2ShapeCast(&hit, &cast) && (!first || hit.lambda < first->part))
      first = Hit{hit.lambda, FromBox2D(hit.normal)};
  });
  return first;
}

}  // namespace engine
