#include "engine/draw/Painter.h"

namespace engine {

void Painter::DrawSprite(const Sprite& sprite, const Affine& pose, const Color& tint, Blend blend) {
  const Rect area = sprite.Area();
  const Vertex corners[] = {{pose.Point(area.min), {sprite.uv.min.x, sprite.uv.max.y}, tint},
                            {pose.Point({area.max.x, area.min.y}), sprite.uv.max, tint},
                            {pose.Point(area.max), {sprite.uv.max.x, sprite.uv.min.y}, tint},
                            {pose.Point({area.min.x, area.max.y}), sprite.uv.min, tint}};
  DrawTriangles(sprite.texture.get(), corners, kQuadIndices, blend);
}

Rect BoundsOf(const Rect& area, const Affine& pose) {
  const Vec2 corner = pose.Point(area.min);
  return Rect{corner, corner}
      .With(pose.Point(area.max))
      .With(pose.Point({area.min.x, area.max.y}))
      .With(pose.Point({area.max.x, area.min.y}));
}

}  // namespace engine
