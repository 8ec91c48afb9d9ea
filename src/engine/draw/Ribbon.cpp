/*
 * Builds a strip of triangles along the points that were added. Draw places two vertices at each
 * point, on either side of it as SideOf says, joins them to the pair before, and gives the same
 * mesh to each material.
 */
#include "engine/draw/Ribbon.h"

#include <algorithm>

namespace engine {

Rect Ribbon::Bounds() const {
  Rect bounds = kNowhere;
  for (const Point& point : points_) {
    const Vec2 reach = Vec2{point.width, point.width} * 0.5f;
    bounds = bounds.With(point.position - reach).With(point.position + reach);
  }
  return bounds;
}

// Half the width, across the ribbon, at a point. Corners are mitred, but sharp ones do not spike.
Vec2 Ribbon::SideOf(size_t i) const {
  constexpr float kLongestMitre = 2;
  const auto directionAfter = [this](size_t from) {
    return (points_[from + 1].position - points_[from].position).Normalized();
  };
  // The ends have a direction on one side only and use it twice. There must be two points, or `i -
  // 1` would wrap around.
  const Vec2 before = directionAfter(i > 0 ? i - 1 : i);
  const Vec2 after = directionAfter(i + 1 < points_.size() ? i : i - 1);
  const Vec2 middle = (before + after).Normalized();
  // A right-angled turn has a dot product of 0.71, so the side grows by 1.41; the limit stops it
  // at 2.
  const float length = 1 / std::max(Dot(middle, after), 1 / kLongestMitre);
  return Vec2{-middle.y, middle.x} * (length * points_[i].width * 0.5f);
}

void Ribbon::Draw(Painter& painter, std::span<const Material> materials) {
  if (points_.size() < 2) return;
  float length = 0;
  for (size_t i = 1; i < points_.size(); ++i)
    length += Distance(points_[i - 1].position, points_[i].position);
  // Points all in one place would make `along` divide by zero.
  if (length == 0) return;

  vertices_.clear();
  indices_.clear();
  float along = 0;
  for (size_t i = 0; i < points_.size(); ++i) {
    const Point& point = points_[i];
    if (i > 0) along += Distance(points_[i - 1].position, point.position) / length;
    const Vec2 side = SideOf(i);
    const int first = static_cast<int>(vertices_.size());
    vertices_.push_back({point.position - side, {along, 0}, point.color});
    vertices_.push_back({point.position + side, {along, 1}, point.color});
    if (i == 0) continue;
    // -2 and -1 are the pair of the previous point, 0 and 1 this one's.
    for (const int corner : {-2, 0, 1, -2, 1, -1}) indices_.push_back(first + corner);
  }
  for (const Material& material : materials) material.Fill(painter, vertices_, indices_);
}

}  // namespace engine
