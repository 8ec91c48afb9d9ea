/*
 * Builds corners and triangles once, when the component is switched on, from a plain square or by
 * cutting up the outline. Each drawing then moves a copy of the corners by the object's pose and
 * leaves texture and colour to the material.
 */
#include "engine/draw/MeshRenderer.h"

#include <stdexcept>

#include "engine/SceneObject.h"

namespace engine {
namespace {

constexpr Rect kQuad{{-0.5f, -0.5f}, {0.5f, 0.5f}};

// Positive where a corner bulges outward, given the direction that `Triangulated` has put the
// corners in.
float TurnAt(const std::vector<Vec2>& points, int a, int b, int c) {
  return Cross(points[b] - points[a], points[c] - points[b]);
}

bool IsInTriangle(const std::vector<Vec2>& points, int a, int b, int c, Vec2 p) {
  const auto isLeftOf = [&](int from, int to) {
    return Cross(points[to] - points[from], p - points[from]) >= 0;
  };
  return isLeftOf(a, b) && isLeftOf(b, c) && isLeftOf(c, a);
}

// Cuts off one ear after another. Throws if the outline crosses itself.
std::vector<int> Triangulated(const std::vector<Vec2>& points) {
  // Twice the signed area. Only its sign counts: an outline that runs the other way round is
  // listed backwards, so that the tests below can assume one direction.
  float area = 0;
  for (size_t i = 0; i < points.size(); ++i)
    area += Cross(points[i], points[(i + 1) % points.size()]);
  std::vector<int> left(points.size());
  for (size_t i = 0; i < left.size(); ++i)
    left[area > 0 ? i : left.size() - 1 - i] = static_cast<int>(i);

  std::vector<int> triangles;
  // Also stores the triangle when it succeeds, so each success must be followed by taking corner
  // `i` out of `left`.
  const auto isEar = [&](size_t i) {
    const int a = left[(i + left.size() - 1) % left.size()];
    const int b = left[i];
    const int c = left[(i + 1) % left.size()];
    if (TurnAt(points, a, b, c) < 0) return false;
    for (const int other : left)
      if (other != a && other != b && other != c && IsInTriangle(points, a, b, c, points[other]))
        return false;
    triangles.insert(triangles.end(), {a, b, c});
    return true;
  };
  // Each round removes one corner and adds one triangle, so five corners give three. Fewer than
  // three give none.
  while (left.size() > 2) {
    size_t i = 0;
    while (i < left.size() && !isEar(i)) ++i;
    if (i == left.size()) throw std::invalid_argument("the outline of a mesh crosses itself");
    left.erase(left.begin() + static_cast<std::ptrdiff_t>(i));
  }
  return triangles;
}

}  // namespace

void MeshRenderer::WhenSwitchedOn() {
  corners_.clear();
  indices_.clear();
  if (outline.empty()) {
    area_ = kQuad;
    for (const Vec2 uv : {Vec2{0, 0}, Vec2{1, 0}, Vec2{1, 1}, Vec2{0, 1}})
      corners_.push_back({kQuad.min + uv, uv, {}});
    indices_ = {0, 1, 2, 0, 2, 3};
    return;
  }
  // With a texture 2 units wide, a corner at x = 3 gets 1.5, which is one and a half repeats.
  const Vec2 repeat = material.texture ? material.texture->size : Vec2{1, 1};
  area_ = {outline[0], outline[0]};
  for (const Vec2 point : outline) {
    corners_.push_back({point, {point.x / repeat.x, point.y / repeat.y}, {}});
    area_ = area_.With(point);
  }
  indices_ = Triangulated(outline);
}

void MeshRenderer::Draw(Painter& painter) {
  const Affine pose = object().pose();
  // Starts from the unmoved corners each time; otherwise the poses of successive frames would add
  // up.
  placed_ = corners_;
  for (Vertex& corner : placed_) corner.position = pose.Point(corner.position);
  material.Fill(painter, placed_, indices_);
}

Rect MeshRenderer::Bounds() const { return BoundsOf(area_, object().pose()); }

}  // namespace engine
