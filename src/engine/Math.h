/*
 * Supplies the value types of 2D geometry and color, with the arithmetic on them. Angles are in
 * degrees and turn from the x axis towards the y axis; kDegrees converts them where the
 * trigonometric functions are called. Affine builds on Vec2 and DirectionOf to place things within
 * one another.
 */
#pragma once

#include <algorithm>
#include <cmath>

namespace engine {

constexpr float kPi = 3.14159265358979f;
constexpr float kDegrees = kPi / 180.0f;  // radians in one degree

struct Vec2 {
  float x = 0;
  float y = 0;

  constexpr bool operator==(const Vec2&) const = default;
  constexpr Vec2 operator-() const { return {-x, -y}; }
  constexpr Vec2 operator+(Vec2 other) const { return {x + other.x, y + other.y}; }
  constexpr Vec2 operator-(Vec2 other) const { return {x - other.x, y - other.y}; }
  constexpr Vec2 operator*(float factor) const { return {x * factor, y * factor}; }
  constexpr Vec2 operator/(float divisor) const { return {x / divisor, y / divisor}; }
  constexpr Vec2& operator+=(Vec2 other) { return *this = *this + other; }
  constexpr Vec2& operator-=(Vec2 other) { return *this = *this - other; }
  constexpr Vec2& operator*=(float factor) { return *this = *this * factor; }

  float Length() const { return std::hypot(x, y); }
  constexpr float SquaredLength() const { return x * x + y * y; }
  Vec2 Normalized() const {
    const float length = Length();
    // A vector too short to have a useful direction gives zero instead of a division by almost
    // nothing, so the result is not sure to have length 1.
    return length > 1e-5f ? *this / length : Vec2{};
  }
};

constexpr Vec2 operator*(float factor, Vec2 v) { return v * factor; }
constexpr float Dot(Vec2 a, Vec2 b) { return a.x * b.x + a.y * b.y; }
// Positive when b lies counterclockwise of a, zero when they are parallel: (1, 0) and (0, 1) give
// 1.
constexpr float Cross(Vec2 a, Vec2 b) { return a.x * b.y - a.y * b.x; }
constexpr Vec2 Scaled(Vec2 a, Vec2 b) { return {a.x * b.x, a.y * b.y}; }
inline float Distance(Vec2 a, Vec2 b) { return (a - b).Length(); }

// Lies between -180 and 180: (0, 1) gives 90 and (0, -1) gives -90.
inline float AngleOf(Vec2 direction) { return std::atan2(direction.y, direction.x) / kDegrees; }
inline Vec2 DirectionOf(float degrees) {
  return {std::cos(degrees * kDegrees), std::sin(degrees * kDegrees)};
}
inline Vec2 Rotated(Vec2 v, float degrees) {
  const Vec2 axis = DirectionOf(degrees);
  return {v.x * axis.x - v.y * axis.y, v.x * axis.y + v.y * axis.x};
}

constexpr float Clamp01(float value) { return std::clamp(value, 0.0f, 1.0f); }
// Does not clamp t: from 10 to 20 with 1.5 gives 25.
constexpr float Lerp(float from, float to, float t) { return from + (to - from) * t; }
constexpr Vec2 Lerp(Vec2 from, Vec2 to, float t) { return from + (to - from) * t; }

// Wraps a value into [0, length), and lets it run back and forth between 0 and `length`.
inline float Repeat(float value, float length) {
  // Rounding down makes negative values wrap as well: -1 with length 5 gives -1 + 5 = 4. The
  // length must not be zero.
  return value - std::floor(value / length) * length;
}
inline float PingPong(float value, float length) {
  // One round trip takes twice the length: 7 with length 5 is 2 past the turn, which gives 5 - 2 =
  // 3.
  return length - std::abs(Repeat(value, length * 2) - length);
}

// The shortest turn from one angle to another, in (-180, 180].
inline float DeltaAngle(float from, float to) {
  // The remainder goes to the nearest full turn: from 350 to 10 the difference of -340 becomes 20.
  const float delta = std::remainder(to - from, 360.0f);
  // A half turn can come out with either sign; this settles on the positive one.
  return delta == -180.0f ? 180.0f : delta;
}

struct Rect {
  Vec2 min;
  Vec2 max;

  constexpr bool operator==(const Rect&) const = default;
  static constexpr Rect Around(Vec2 center, Vec2 size) {
    return {center - size * 0.5f, center + size * 0.5f};
  }
  constexpr Vec2 Center() const { return (min + max) * 0.5f; }
  constexpr Vec2 Size() const { return max - min; }
  constexpr bool Contains(Vec2 p) const {
    // Edges belong to the rectangle, so in Overlaps two that share only an edge count as well.
    return p.x >= min.x && p.x <= max.x && p.y >= min.y && p.y <= max.y;
  }
  constexpr bool Overlaps(const Rect& other) const {
    return min.x <= other.max.x && max.x >= other.min.x && min.y <= other.max.y &&
           max.y >= other.min.y;
  }
  // Begin with a rectangle whose corners both lie on the first point; a default one would draw (0,
  // 0) in.
  constexpr Rect With(Vec2 p) const {
    return {{std::min(min.x, p.x), std::min(min.y, p.y)},
            {std::max(max.x, p.x), std::max(max.y, p.y)}};
  }
};

// Widths along the sides of a rectangle.
struct Margins {
  float left = 0;
  float bottom = 0;
  float right = 0;
  float top = 0;
};

struct Color {
  float r = 1;
  float g = 1;
  float b = 1;
  float a = 1;

  constexpr bool operator==(const Color&) const = default;
  // Multiplies channel by channel, so the default white leaves the other color as it is.
  constexpr Color operator*(const Color& other) const {
    return {r * other.r, g * other.g, b * other.b, a * other.a};
  }
  constexpr Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
};

constexpr Color Lerp(const Color& from, const Color& to, float t) {
  return {Lerp(from.r, to.r, t), Lerp(from.g, to.g, t), Lerp(from.b, to.b, t),
          Lerp(from.a, to.a, t)};
}

// A 2D affine map: the columns `right` and `up`, and where the origin lands.
struct Affine {
  Vec2 right{1, 0};
  Vec2 up{0, 1};
  Vec2 origin;

  // Scales first, then turns, then moves: with position (5, 0), 90 degrees and scale (2, 1), the
  // point (1, 0) lands on (5, 2).
  static Affine Of(Vec2 position, float degrees, Vec2 scale) {
    const Vec2 axis = DirectionOf(degrees);
    return {axis * scale.x, Vec2{-axis.y, axis.x} * scale.y, position};
  }
  // Leaves the origin out, as fits offsets and speeds; Point adds it for places.
  constexpr Vec2 Direction(Vec2 v) const { return right * v.x + up * v.y; }
  constexpr Vec2 Point(Vec2 p) const { return Direction(p) + origin; }
  // The inner map applies first, so a parent's map stands on the left of its child's.
  constexpr Affine operator*(const Affine& inner) const {
    return {Direction(inner.right), Direction(inner.up), Point(inner.origin)};
  }
  // A map squashed to nothing has no inverse; its inverse sends everything to the origin.
  constexpr Affine Inverse() const {
    // Negative for a mirrored map, which still has an inverse.
    const float area = Cross(right, up);
    if (area == 0) return {{0, 0}, {0, 0}, {0, 0}};
    Affine inverse{{up.y / area, -right.y / area}, {-up.x / area, right.x / area}, {}};
    // Undoes the shift in the inverted axes: scale 2 with origin (4, 0) gives origin (-2, 0), and
    // the point (4, 0) goes back to (0, 0).
    inverse.origin = -inverse.Direction(origin);
    return inverse;
  }
};

}  // namespace engine
