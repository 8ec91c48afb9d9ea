/*
 * Turns a collider's fields into a Box2D shape and passes its comings and goings on to Physics.
 * Each subclass lists its points in AddPoints. TakePoints keeps them in points_ and tells whether
 * they changed, and BuildShape carries them through fit_ into shape_, so both must be up to date
 * before it runs. The bounds are worked out anew from the fields and the object's pose, without
 * asking physics.
 */
#include "engine/physics/Collider.h"

#include <box2d/box2d.h>

#include <algorithm>
#include <utility>

#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/physics/Body.h"
#include "engine/physics/Physics.h"

namespace engine {
namespace {

// The shape in `holder`, made on first use: changing a shape does not allocate.
template <class Shape>
Shape& Reuse(std::unique_ptr<b2Shape>& holder) {
  if (!holder) holder = std::make_unique<Shape>();
  return static_cast<Shape&>(*holder);
}

bool IsSamePoint(const b2Vec2& a, const b2Vec2& b) { return b2Distance(a, b) <= 2 * b2_linearSlop; }

// These return false for a shape without extent.
bool BuildRound(b2CircleShape& circle, const std::vector<b2Vec2>& points) {
  circle.m_p = points[0];
  circle.m_radius = b2Distance(points[0], points[1]);
  return circle.m_radius > 0;
}

bool BuildConvex(b2PolygonShape& polygon, const std::vector<b2Vec2>& points) {
  constexpr float kLeastArea = 1e-5f;
  const int count = static_cast<int>(points.size());
  if (count < 3 || count > b2_maxPolygonVertices) return false;
  float twiceArea = 0;
  // The shoelace sum, whose sign depends on the direction of the corners: a 1 by 1 box gives 2 or
  // -2. Corners in one line give about 0, and Box2D can make no polygon of them.
  for (int i = 0; i < count; ++i) twiceArea += b2Cross(points[i], points[(i + 1) % count]);
  if (std::abs(twiceArea) < 2 * kLeastArea) return false;
  polygon.Set(points.data(), count);
  return true;
}

bool BuildChain(b2ChainShape& chain, std::vector<b2Vec2>& points) {
  points.erase(std::unique(points.begin(), points.end(), IsSamePoint), points.end());
  const int count = static_cast<int>(points.size());
  if (count < 2) return false;
  // A reused chain still holds its old points, and Box2D creates only into an empty one.
  chain.Clear();
  // The last point repeats the first, and CreateLoop closes the line itself, so it is left out:
  // four points make a triangle.
  if (count > 3 && IsSamePoint(points.front(), points.back())) {
    chain.CreateLoop(points.data(), count - 1);
  } else {
    // Made-up neighbours carry the line straight on beyond both ends: (0, 0), (1, 0) gets (-1, 0)
    // and (2, 0).
    chain.CreateChain(points.data(), count, 2 * points[0] - points[1],
                      2 * points[count - 1] - points[count - 2]);
  }
  return true;
}

}  // namespace

Collider::Collider(Form form) : form_(form) {}

Collider::~Collider() = default;

Rect Collider::bounds() const {
  static std::vector<Vec2> points;
  points.clear();
  AddPoints(points);
  const Affine pose = object().pose();
  if (points.empty()) return {pose.origin, pose.origin};
  const Vec2 first = pose.Point(points[0]);
  // The rim point lies to the right of the centre, so only that direction scales the radius: at
  // scale {2, 1} a radius of 0.5 becomes 1.
  if (form_ == Form::Round) {
    const float radius = Distance(first, pose.Point(points[1]));
    return Rect::Around(first, {2 * radius, 2 * radius});
  }
  Rect bounds{first, first};
  for (const Vec2 point : points) bounds = bounds.With(pose.Point(point));
  return bounds;
}

bool Collider::Touches(const Collider& other) const {
  return world().Get<Physics>().Touch(*this, other);
}

void Collider::WhenSwitchedOn() { world().Get<Physics>().Add(*this); }

void Collider::WhenSwitchedOff() { world().Get<Physics>().Remove(*this); }

void Collider::WhenDestroyed() { world().Get<Physics>().Forget(*this); }

bool Collider::TakePoints() {
  static std::vector<Vec2> points;
  points.clear();
  AddPoints(points);
  if (points == points_) return false;
  points_ = points;
  return true;
}

void Collider::BuildShape() {
  static std::vector<b2Vec2> points;
  points.clear();
  for (const Vec2 point : points_) {
    const Vec2 fitted = fit_.Point(point);
    points.push_back({fitted.x, fitted.y});
  }
  // Box2D wants the solid side at the left hand.
  const bool isMirrored = Cross(fit_.right, fit_.up) < 0;
  // A path from (0, 0) to (1, 0) then runs from right to left, with the ground below at its left
  // hand. Mirroring has already swapped the sides.
  if (form_ == Form::Chain && !isMirrored) std::reverse(points.begin(), points.end());
  switch (form_) {
    case Form::Round:
      hasExtent_ = BuildRound(Reuse<b2CircleShape>(shape_), points);
      break;
    case Form::Convex:
      hasExtent_ = BuildConvex(Reuse<b2PolygonShape>(shape_), points);
      break;
    case Form::Chain:
      hasExtent_ = BuildChain(Reuse<b2ChainShape>(shape_), points);
      break;
  }
}

void BoxCollider::AddPoints(std::vector<Vec2>& points) const {
  const Rect box = Rect::Around(offset, size);
  points.insert(points.end(), {box.min, {box.max.x, box.min.y}, box.max, {box.min.x, box.max.y}});
}

void CircleCollider::AddPoints(std::vector<Vec2>& points) const {
  points.insert(points.end(), {offset, offset + Vec2{radius, 0}});
}

void PolygonCollider::AddPoints(std::vector<Vec2>& points) const {
  points.insert(points.end(), path.begin(), path.end());
}

void EdgeCollider::AddPoints(std::vector<Vec2>& points) const {
  points.insert(points.end(), path.begin(), path.end());
}

}  // namespace engine
