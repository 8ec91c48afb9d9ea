/*
 * Draws a sprite and tells its bounds from one and the same pose, so that a mirrored picture keeps
 * matching bounds.
 */
#include "engine/draw/SpriteRenderer.h"

#include "engine/SceneObject.h"

namespace engine {

Affine SpriteRenderer::Pose() const {
  Affine pose = object().pose();
  // Negating an axis mirrors the picture about the pose's origin, which stays.
  if (flipX) pose.right = -pose.right;
  if (flipY) pose.up = -pose.up;
  return pose;
}

void SpriteRenderer::Draw(Painter& painter) {
  if (sprite) painter.DrawSprite(*sprite, Pose(), color, blend);
}

Rect SpriteRenderer::Bounds() const { return sprite ? BoundsOf(sprite->Area(), Pose()) : kNowhere; }

}  // namespace engine
