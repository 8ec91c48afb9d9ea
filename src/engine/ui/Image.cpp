/*
 * Draws a sprite or a plain area over the element's rectangle, as a grid of up to nine cells or,
 * for a clockwise fill, as a fan of triangles. For the grid, each axis gets its own Lines, which
 * hold places and texture coordinates side by side; a partial fill cuts them before the vertices
 * are made. The fan stretches the whole sprite and pays no heed to its borders.
 */
#include "engine/ui/Image.h"

#include <array>

namespace engine {
namespace {

constexpr float kUnitsPerWorldUnit = 100;  // of a sprite's size, in an interface

// One axis of a picture that is stretched in up to three pieces: where each line of the grid lies,
// and what of the texture it shows.
struct Lines {
  std::array<float, 4> at;
  std::array<float, 4> uv;

  // Borders that do not fit shrink together.
  Lines(float from, float to, float uvFrom, float uvTo, float natural, float before, float after) {
    // Borders of 30 and 30 over a length of 40 shrink by 2/3 to 20 each, and the middle vanishes.
    // The lower limit avoids a division by zero when there are no borders.
    const float shrink = std::min(1.0f, (to - from) / std::max(before + after, 1e-3f));
    at = {from, from + before * shrink, to - after * shrink, to};
    // May be negative: for y, DrawGrid passes the coordinates from high to low, since the
    // texture's run downwards.
    const float uvPerUnit = natural > 0 ? (uvTo - uvFrom) / natural : 0;
    uv = {uvFrom, uvFrom + before * uvPerUnit, uvTo - after * uvPerUnit, uvTo};
  }
  // Leaves out what lies before `from` or after `to`.
  void Cut(float from, float to) {
    // Read from a copy, since UvAt needs the old lines while they are being overwritten. Lines
    // outside the range move onto its edge, which leaves cells without size that DrawGrid skips.
    const Lines whole = *this;
    for (size_t i = 0; i < at.size(); ++i) {
      at[i] = std::clamp(whole.at[i], from, to);
      uv[i] = whole.UvAt(at[i]);
    }
  }

 private:
  float UvAt(float place) const {
    // Stops at 2, the last piece, so a place on the last line still has a line after it.
    size_t piece = 0;
    while (piece < 2 && place > at[piece + 1]) ++piece;
    const float length = at[piece + 1] - at[piece];
    return length > 0 ? Lerp(uv[piece], uv[piece + 1], (place - at[piece]) / length) : uv[piece];
  }
};

}  // namespace

float Image::PreferredWidth() const { return sprite ? sprite->size.x * kUnitsPerWorldUnit : 0; }

float Image::PreferredHeight() const { return sprite ? sprite->size.y * kUnitsPerWorldUnit : 0; }

Rect Image::Area() const {
  const Rect area = rect().Area();
  if (!keepsShape || !sprite) return area;
  const Vec2 room = area.Size();
  // The tighter side decides: a sprite of 2 by 1 in 100 by 100 gets min(50, 100) = 50 and covers
  // 100 by 50.
  const float scale = std::min(room.x / sprite->size.x, room.y / sprite->size.y);
  return Rect::Around(area.Center(), sprite->size * scale);
}

void Image::Draw(Painter& painter) {
  const Rect area = Area();
  if (fill == Fill::Clockwise) {
    DrawRound(painter, area);
  } else {
    DrawGrid(painter, area);
  }
}

void Image::DrawGrid(Painter& painter, const Rect& area) const {
  const Sprite plain;
  const Sprite& shown = sprite ? *sprite : plain;
  const Vec2 natural = shown.size * kUnitsPerWorldUnit;
  Lines x(area.min.x, area.max.x, shown.uv.min.x, shown.uv.max.x, natural.x,
          shown.borders.left * kUnitsPerWorldUnit, shown.borders.right * kUnitsPerWorldUnit);
  Lines y(area.min.y, area.max.y, shown.uv.max.y, shown.uv.min.y, natural.y,
          shown.borders.bottom * kUnitsPerWorldUnit, shown.borders.top * kUnitsPerWorldUnit);
  const Vec2 filled = area.Size() * Clamp01(fillAmount);
  if (fill == Fill::FromLeft) x.Cut(area.min.x, area.min.x + filled.x);
  if (fill == Fill::FromRight) x.Cut(area.max.x - filled.x, area.max.x);
  if (fill == Fill::FromBottom) y.Cut(area.min.y, area.min.y + filled.y);
  if (fill == Fill::FromTop) y.Cut(area.max.y - filled.y, area.max.y);

  const Affine pose = object().pose();
  std::array<Vertex, 16> vertices;
  std::array<int, 9 * 6> indices;
  size_t used = 0;
  for (int row = 0; row < 4; ++row) {
    for (int column = 0; column < 4; ++column) {
      const int corner = row * 4 + column;
      vertices[corner] = {pose.Point({x.at[column], y.at[row]}), {x.uv[column], y.uv[row]}, color};
      // The last row and column only close the cells before them. Their vertices are written
      // first, because those cells use them.
      if (row == 3 || column == 3) continue;
      if (x.at[column] == x.at[column + 1] || y.at[row] == y.at[row + 1]) continue;
      // Two triangles over the corners 0, 1, 5 and 4: with four vertices to a row, 4 is the one a
      // row further.
      for (const int step : {0, 1, 5, 0, 5, 4}) indices[used++] = corner + step;
    }
  }
  if (used > 0)
    painter.DrawTriangles(shown.texture.get(), vertices, std::span(indices).first(used));
}

// A fan around the middle, from the top clockwise over the corners.
void Image::DrawRound(Painter& painter, const Rect& area) const {
  // Points are fractions of the rectangle, so the angles are those of a square and stretch with
  // it. A quarter, 90 degrees, passes the corner at 45 and ends on the edge before the one at 135.
  constexpr Vec2 kTop{0.5f, 1};
  constexpr std::array<Vec2, 5> kCorners{{{1, 1}, {1, 0}, {0, 0}, {0, 1}, kTop}};
  constexpr std::array<float, 5> kAngles{45, 135, 225, 315, 360};
  const float angle = 360 * Clamp01(fillAmount);
  const Affine pose = object().pose();
  const Rect uv = sprite ? sprite->uv : Rect();
  std::array<Vertex, 7> vertices;
  std::array<int, 5 * 3> indices;
  int used = 0;
  const auto add = [&](Vec2 fraction) {
    vertices[used++] = {
        pose.Point(area.min + Scaled(fraction, area.Size())),
        {Lerp(uv.min.x, uv.max.x, fraction.x), Lerp(uv.max.y, uv.min.y, fraction.y)},
        color};
  };
  add({0.5f, 0.5f});
  add(kTop);
  for (size_t i = 0; i < kCorners.size() && angle > 0; ++i) {
    if (angle >= kAngles[i]) {
      add(kCorners[i]);
      continue;
    }
    const Vec2 way = DirectionOf(90 - angle);
    // Dividing by the longer component makes it exactly 0.5, which puts the point on the square's
    // edge.
    add(Vec2{0.5f, 0.5f} + way * (0.5f / std::max(std::abs(way.x), std::abs(way.y))));
    break;
  }
  // Each triangle joins the middle to two neighbouring rim points. A full circle has 7 vertices
  // and 5 triangles; an amount of 0 has 2 vertices and none.
  for (int i = 0; i < used - 2; ++i) {
    indices[i * 3] = 0;
    indices[i * 3 + 1] = i + 1;
    indices[i * 3 + 2] = i + 2;
  }
  painter.DrawTriangles(sprite ? sprite->texture.get() : nullptr, std::span(vertices).first(used),
                        std::span(indices).first((used - 2) * 3));
}

}  // namespace engine
