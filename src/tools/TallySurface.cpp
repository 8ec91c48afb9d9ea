/*
 * Measures the work of drawing without doing it. Each triangle is cut to the clip area and what is
 * left of it is added to the painted pixels, so overlaps count every time. Textures pass through
 * the copies, and the named ones that these ask for are noted.
 */
#include "tools/TallySurface.h"

#include <cmath>

namespace game {
namespace {

using Polygon = std::vector<Vec2>;

// Keeps what lies on one side of a line across the screen: `sign` 1 for beyond it, -1 for before.
void Cut(Polygon& polygon, float Vec2::*axis, float at, float sign) {
  // The buffer is reused to spare an allocation for each cut, which also means that two threads
  // must not cut at once.
  static Polygon kept;
  kept.clear();
  for (size_t i = 0; i < polygon.size(); ++i) {
    const Vec2 from = polygon[i], to = polygon[(i + 1) % polygon.size()];
    const float before = (from.*axis - at) * sign, after = (to.*axis - at) * sign;
    if (before >= 0) kept.push_back(from);
    // From 3 units inside to 1 outside, the edge is cut at 3 / (3 + 1) of its length. A corner
    // right on the line makes the product 0, and is not added twice.
    if (before * after < 0) kept.push_back(from + (to - from) * (before / (before - after)));
  }
  polygon.swap(kept);
}

// The shoelace formula: its sign depends on the turn of the corners, hence the absolute value. A
// polygon that was cut away entirely gives 0.
float AreaOf(const Polygon& polygon) {
  float twice = 0;
  for (size_t i = 0; i < polygon.size(); ++i) {
    const Vec2 a = polygon[i], b = polygon[(i + 1) % polygon.size()];
    twice += a.x * b.y - a.y * b.x;
  }
  return std::abs(twice) / 2;
}

}  // namespace

void TallySurface::Send(const Texture& texture) {
  copies_.Of(texture, [this](const Texture& fresh) {
    if (!fresh.name.empty()) sent.push_back(fresh.name);
    return Nothing();
  });
}

void TallySurface::Draw(const Texture* texture, std::span<const Corner> corners,
                        std::span<const int> indices, Blend) {
  if (texture) Send(*texture);
  static Polygon part;
  for (size_t i = 0; i + 2 < indices.size(); i += 3) {
    part.assign({corners[indices[i]].position, corners[indices[i + 1]].position,
                 corners[indices[i + 2]].position});
    Cut(part, &Vec2::x, static_cast<float>(clip_.left), 1);
    Cut(part, &Vec2::x, static_cast<float>(clip_.right), -1);
    Cut(part, &Vec2::y, static_cast<float>(clip_.top), 1);
    Cut(part, &Vec2::y, static_cast<float>(clip_.bottom), -1);
    painted += AreaOf(part);
  }
}

}  // namespace game
