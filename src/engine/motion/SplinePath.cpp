/*
 * Turns a few points into a smooth way that can be asked by distance. The first question makes
 * Measure lay out places close together, with the distance of each from the start. Later ones
 * search that table and blend between two neighbours, so equal distances give nearly equal steps.
 */
#include "engine/motion/SplinePath.h"

#include <algorithm>

#include "engine/SceneObject.h"

namespace engine {
namespace {

// The direction of a smooth way through the middle one of three points; the nearer of its
// neighbours counts for more.
Vec2 Tangent(Vec2 before, Vec2 point, Vec2 after) {
  const Vec2 in = point - before, out = after - point;
  const float lengthIn = in.Length(), lengthOut = out.Length();
  // At the end of an open path one neighbour is the point itself, so the other alone gives the
  // direction.
  if (lengthIn == 0 || lengthOut == 0) return (in + out).Normalized();
  // With lengths 1 in and 4 out, `in` is stretched to 4 and `out` shrunk to 1.
  return (in * (lengthOut / lengthIn) + out * (lengthIn / lengthOut)).Normalized();
}

}  // namespace

float SplinePath::length() {
  Measure();
  return distances_.back();
}

void SplinePath::Measure() {
  if (!places_.empty()) return;
  const int count = static_cast<int>(points.size());
  const bool isClosed = loop == Loop::Repeat;
  const auto point = [&](int i) {
    // With four closed points, -1 means 3 and 5 means 1; an open path stays at its ends. Without
    // points, at() throws.
    return points.at(isClosed ? (i + count) % count : std::clamp(i, 0, count - 1));
  };
  places_.push_back(points.at(0));
  distances_.push_back(0);
  for (int i = 0; i < count - (isClosed ? 0 : 1); ++i) {
    const Vec2 from = point(i), to = point(i + 1);
    const float length = Distance(from, to);
    const Vec2 start = Tangent(point(i - 1), from, to) * length;
    const Vec2 end = Tangent(from, to, point(i + 2)) * length;
    constexpr int kSteps = 32;
    // Two equal points add no places, which would have no distance between them.
    for (int step = 1; step <= kSteps && length > 0; ++step) {
      const float t = static_cast<float>(step) / kSteps, left = 1 - t;
      // A cubic Hermite curve: it gives `from` at t = 0 and `to` at t = 1.
      const Vec2 place = (from * (1 + 2 * t) + start * t) * left * left +
                         (to * (1 + 2 * left) - end * left) * t * t;
      distances_.push_back(distances_.back() + Distance(place, places_.back()));
      places_.push_back(place);
    }
  }
}

Vec2 SplinePath::LocalPointAt(float distance) {
  Measure();
  // Finds the first place beyond the distance, so the divisor below is above zero.
  const auto next = std::upper_bound(distances_.begin(), distances_.end(), distance);
  if (next == distances_.begin()) return places_.front();
  if (next == distances_.end()) return places_.back();
  const size_t i = next - distances_.begin();
  const float part = (distance - distances_[i - 1]) / (distances_[i] - distances_[i - 1]);
  return Lerp(places_[i - 1], places_[i], part);
}

// The pose is applied at each call, so a measured path still follows its object.
Vec2 SplinePath::PointAt(float distance) { return object().pose().Point(LocalPointAt(distance)); }

Vec2 SplinePath::DirectionAt(float distance) {
  constexpr float kReach = 0.1f;  // units, so that it turns smoothly
  const Vec2 way = LocalPointAt(distance + kReach) - LocalPointAt(distance - kReach);
  return object().pose().Direction(way).Normalized();
}

}  // namespace engine
