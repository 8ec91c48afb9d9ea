/*
 * Draws the texture as a temporary sprite of the rectangle's size, or nothing without a texture.
 */
#include "engine/ui/RawImage.h"

#include "engine/draw/Painter.h"

namespace engine {

void RawImage::Draw(Painter& painter) {
  if (!texture) return;
  const Rect area = rect().Area();
  const Sprite whole{texture, uv, area.Size(), rect().Pivot()};
  painter.DrawSprite(whole, object().pose(), color);
}

}  // namespace engine
