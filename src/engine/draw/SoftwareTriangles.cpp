/*
 * Rewrites lists of triangles into a form that SDL draws well. Set walks through the indices:
 * where the next six form an upright picture, AddPicture writes it with edges on whole pixels;
 * otherwise AddTriangle takes the next three, drops them if out of view, or splits them when they
 * are too large. The results gather in `corners_` and `indices_`, which each Set starts anew.
 */
#include "engine/draw/SoftwareTriangles.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <optional>

namespace engine {
namespace {

using Corner = Surface::Corner;

constexpr size_t kPicture = std::size(kQuadIndices);

// Whether the first two triangles show one: in a single color, and not mirrored.
std::optional<SoftwareTriangles::UprightPicture> FindPicture(std::span<const Corner> corners,
                                                             std::span<const int> indices) {
  // The pattern is a, b, c, a, c, d: two triangles that share the diagonal from a to c.
  if (indices.size() < kPicture || indices[3] != indices[0] || indices[4] != indices[2])
    return std::nullopt;
  const Corner &a = corners[indices[0]], &b = corners[indices[1]], &c = corners[indices[2]],
               &d = corners[indices[5]];
  const Rect area = Rect{a.position, a.position}.With(c.position);
  const Rect uv = Rect{a.uv, a.uv}.With(c.uv);
  // Position and texture must both be at their lower end or both at their upper end; a mirrored
  // picture has one at each and fails.
  const auto isAtEnd = [&](const Corner& corner, float Vec2::*axis) {
    return (corner.position.*axis == area.min.*axis && corner.uv.*axis == uv.min.*axis) ||
           (corner.position.*axis == area.max.*axis && corner.uv.*axis == uv.max.*axis);
  };
  for (const Corner* corner : {&a, &b, &c, &d})
    if (corner->color != a.color || !isAtEnd(*corner, &Vec2::x) || !isAtEnd(*corner, &Vec2::y))
      return std::nullopt;
  // The diagonals of a rectangle have the same middle. This turns away b and d in the same corner:
  // with a (0, 0), c (4, 4) and both at (4, 0) the sums are (4, 4) and (8, 0).
  if (a.position + c.position != b.position + d.position) return std::nullopt;
  return {{area, uv, a.color}};
}

// SDL cuts off what follows the point, first of the start and then of the length.
struct Whole {
  // The quarter keeps small rounding errors from changing the whole number that is left: 10.6 to
  // 20.3 becomes 10.25 to 20.5, cut to a start of 10 and a length of 10. For negative starts it
  // points away from zero, so -3.25 is cut to -3.
  float start, end;
  Whole(float from, float to) {
    const float first = std::trunc(from);
    start = first + std::copysign(0.25f, first);
    end = start + std::trunc(to) - first + 0.25f;
  }
  bool isEmpty() const { return end - start < 1; }
};

// Averages all four parts of the color at once: the bits both have, plus half of those that
// differ. The mask removes bits that the shift moves in from the next part; 255 and 0 give 127.
Corner Middle(const Corner& a, const Corner& b) {
  return {(a.position + b.position) * 0.5f, (a.uv + b.uv) * 0.5f,
          (a.color & b.color) + ((a.color ^ b.color) >> 1 & 0x7f7f7f7f)};
}

}  // namespace

void SoftwareTriangles::Set(std::span<const Corner> corners, std::span<const int> indices,
                            const Target& target, Vec2 texels) {
  target_ = target;
  texels_ = texels;
  corners_.clear();
  indices_.clear();
  // The number of indices must be a multiple of three.
  while (!indices.empty()) {
    const std::optional<UprightPicture> picture = FindPicture(corners, indices);
    const bool isAdded = picture && AddPicture(*picture);
    if (!isAdded) AddTriangle(corners[indices[0]], corners[indices[1]], corners[indices[2]]);
    // When the picture was refused, only its first triangle is used up; the second is looked at
    // again as the start of what follows.
    indices = indices.subspan(isAdded ? kPicture : 3);
  }
}

// To be recognised, its triangles must meet between the top left and the bottom right.
bool SoftwareTriangles::AddPicture(const UprightPicture& picture) {
  const auto& [area, uv, color] = picture;
  // SDL also draws what is out of view.
  if (area.Size().x > 2 * target_.size.x || area.Size().y > 2 * target_.size.y) return false;
  // Keeps a product such as 31.9999 from being cut to 31 when 32 is meant.
  constexpr float kRounding = 0.01f;
  const Whole u(uv.min.x * texels_.x + kRounding, uv.max.x * texels_.x + kRounding);
  const Whole v(uv.min.y * texels_.y + kRounding, uv.max.y * texels_.y + kRounding);
  // Less than one whole pixel of the texture would be left, so the triangles are drawn as they
  // are. Nothing has been added yet at this point.
  if (u.isEmpty() || v.isEmpty()) return false;
  const Whole x(area.min.x * target_.pixels.x, area.max.x * target_.pixels.x);
  const Whole y(area.min.y * target_.pixels.y, area.max.y * target_.pixels.y);
  const int first = static_cast<int>(corners_.size());
  const auto add = [&](float x, float y, float u, float v) {
    // The added quarters can lead past the texture: all of 32 pixels ends at 32.5, so the
    // coordinate is limited to 1.
    corners_.push_back({{x / target_.pixels.x, y / target_.pixels.y},
                        {std::min(u / texels_.x, 1.0f), std::min(v / texels_.y, 1.0f)},
                        color});
  };
  add(x.start, y.start, u.start, v.start);
  add(x.end, y.start, u.end, v.start);
  add(x.end, y.end, u.end, v.end);
  add(x.start, y.end, u.start, v.end);
  for (const int corner : kQuadIndices) indices_.push_back(first + corner);
  return true;
}

// Shares no corners with others, or SDL would take a turned picture for an upright one.
void SoftwareTriangles::AddTriangle(const Corner& a, const Corner& b, const Corner& c) {
  constexpr float kMost = 1 << 28;
  const Rect bounds = Rect{a.position, a.position}.With(b.position).With(c.position);
  const float count = bounds.Size().x * bounds.Size().y * std::max(texels_.x, texels_.y);
  // Pieces out of view end here, which also keeps the splitting from following them. A size that
  // is not finite would never get below the limit, and the splitting would not end.
  if (!bounds.Overlaps({{0, 0}, target_.size}) || !std::isfinite(count)) return;
  if (count <= kMost) {
    for (const Corner& corner : {a, b, c}) {
      indices_.push_back(static_cast<int>(corners_.size()));
      corners_.push_back(corner);
    }
    return;
  }
  // Halving the sides gives four triangles with a quarter of the count each: 2^30 passes after one
  // split. The pieces run the same way round as the whole.
  const Corner ab = Middle(a, b), bc = Middle(b, c), ca = Middle(c, a);
  AddTriangle(a, ab, ca);
  AddTriangle(ab, b, bc);
  AddTriangle(ca, bc, c);
  AddTriangle(ab, bc, ca);
}

}  // namespace engine
