/*
 * Reduces pictures and sprites to four corners for `DrawTriangles`, and finds the box around a
 * posed area.
 */
#include "engine/draw/Painter.h"

namespace engine {

void Painter::DrawPicture(const Texture* texture, const Rect& uv, const Rect& area,
                          const Affine& pose, const Color& tint, Blend blend) {
  if (tint.a <= 0) return;
  // World y runs up but uv runs down from the top, so the lower edge takes `uv.max.y`. The corners
  // go round in order, as `kQuadIndices` expects.
  const Vertex corners[] = {{pose.Point(area.min), {uv.min.x, uv.max.y}, tint},
                            {pose.Point({area.max.x, area.min.y}), uv.max, tint},
                            {pose.Point(area.max), {uv.max.x, uv.min.y}, tint},
                            {pose.Point({area.min.x, area.max.y}), uv.min, tint}};
  DrawTriangles(texture, corners, kQuadIndices, blend);
}

void Painter::DrawSprite(const Sprite& sprite, const Affine& pose, const Color& tint, Blend blend) {
  DrawPicture(sprite.texture.get(), sprite.uv, sprite.Area(), pose, tint, blend);
}

Rect BoundsOf(const Rect& area, const Affine& pose) {
  // Takes in all four corners, since after a turn any of them may be the outermost.
  const Vec2 corner = pose.Point(area.min);
  return Rect{corner, corner}
      .With(pose.Point(area.max))
      .With(pose.Point({area.min.x, area.max.y}))
      .With(pose.Point({area.max.x, area.min.y}));
}

}  // namespace engine
