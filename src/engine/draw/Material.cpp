#include "engine/draw/Material.h"

#include <array>
#include <cmath>
#include <utility>

namespace engine {
namespace {

// A convex piece of a mesh.
struct Piece {
  static constexpr int kMostCorners = 8;  // a parallelogram that was cut on four sides
  std::array<Vertex, kMostCorners> corners;
  int count = 0;

  void Add(const Vertex& corner) {
    if (count < kMostCorners) corners[count++] = corner;
  }
};

// Both neighbours of an edge must find the same point, so it does not matter which end comes first.
Vertex Between(const Vertex& a, const Vertex& b, float Vec2::*axis, float at) {
  const auto& [low, high] = a.uv.*axis < b.uv.*axis ? std::tie(a, b) : std::tie(b, a);
  const float t = (at - low.uv.*axis) / (high.uv.*axis - low.uv.*axis);
  Vertex cut{Lerp(low.position, high.position, t), Lerp(low.uv, high.uv, t),
             Lerp(low.color, high.color, t)};
  cut.uv.*axis = at;
  return cut;
}

// Takes off what lies below `at`.
Piece CutOff(Piece& piece, float Vec2::*axis, float at) {
  Piece below;
  Piece above;
  for (int i = 0; i < piece.count; ++i) {
    const Vertex& from = piece.corners[i];
    const Vertex& to = piece.corners[(i + 1) % piece.count];
    if (from.uv.*axis <= at) below.Add(from);
    if (from.uv.*axis >= at) above.Add(from);
    if ((from.uv.*axis - at) * (to.uv.*axis - at) < 0) {
      const Vertex cut = Between(from, to, axis, at);
      below.Add(cut);
      above.Add(cut);
    }
  }
  piece = above;
  return below;
}

// Cuts a piece where the texture repeats, and moves each part back to between 0 and 1.
template <class Use>
void ForEachRepeat(Piece piece, float Vec2::*axis, const Use& use) {
  float low = piece.corners[0].uv.*axis;
  float high = low;
  for (int i = 1; i < piece.count; ++i) {
    low = std::min(low, piece.corners[i].uv.*axis);
    high = std::max(high, piece.corners[i].uv.*axis);
  }
  for (float start = std::floor(low); start < high || start == low; ++start) {
    Piece part = start + 1 < high ? CutOff(piece, axis, start + 1) : piece;
    for (int i = 0; i < part.count; ++i) part.corners[i].uv.*axis -= start;
    if (part.count >= 3) use(part);
  }
}

// Two triangles that are cut as one.
bool StartsWithParallelogram(std::span<const Vertex> vertices, std::span<const int> indices) {
  if (indices.size() < 6 || indices[3] != indices[0] || indices[4] != indices[2]) return false;
  const Vertex &a = vertices[indices[0]], &b = vertices[indices[1]], &c = vertices[indices[2]],
               &d = vertices[indices[5]];
  return b.position - a.position == c.position - d.position && b.uv - a.uv == c.uv - d.uv;
}

}  // namespace

void Material::Fill(Painter& painter, std::span<const Vertex> vertices,
                    std::span<const int> indices) const {
  constexpr int kFan[] = {0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 5, 0, 5, 6, 0, 6, 7};
  const Rect uv = texture ? texture->uv : Rect();
  // A texture may have scrolled for hours; only the fraction shows.
  const Vec2 start{offset.x - std::floor(offset.x), offset.y - std::floor(offset.y)};
  while (!indices.empty()) {
    Piece piece;
    const auto add = [&](int index) {
      Vertex vertex = vertices[index];
      vertex.uv = Scaled(vertex.uv, tiling) + start;
      vertex.color = vertex.color * tint;
      piece.Add(vertex);
    };
    const bool isParallelogram = StartsWithParallelogram(vertices, indices);
    for (const int index : indices.first(3)) add(index);
    if (isParallelogram) add(indices[5]);
    indices = indices.subspan(isParallelogram ? 6 : 3);
    ForEachRepeat(piece, &Vec2::x, [&](const Piece& column) {
      ForEachRepeat(column, &Vec2::y, [&](Piece& part) {
        for (int corner = 0; corner < part.count; ++corner) {
          Vec2& place = part.corners[corner].uv;
          place = {Lerp(uv.min.x, uv.max.x, place.x), Lerp(uv.max.y, uv.min.y, place.y)};
        }
        painter.DrawTriangles(texture ? texture->texture.get() : nullptr,
                              {part.corners.data(), static_cast<size_t>(part.count)},
                              {kFan, static_cast<size_t>(part.count - 2) * 3}, blend);
      });
    });
  }
}

}  // namespace engine
