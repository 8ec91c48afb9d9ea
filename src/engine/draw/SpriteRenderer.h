/*
 * Shows one sprite at its object's pose, mirrored on demand, in a color that tweens and animators
 * can change.
 */
#pragma once

#include <boost/describe/class.hpp>

#include "engine/draw/Painter.h"
#include "engine/motion/Appearance.h"

namespace engine {

class SpriteRenderer : public Drawable, public Colored<SpriteRenderer> {
 public:
  // Colored looks for a field of this name: under another, SetSprite would quietly do nothing.
  Asset<Sprite> sprite;
  Color color;
  bool flipX = false;
  bool flipY = false;
  Blend blend = Blend::Normal;

  void Draw(Painter& painter) override;
  Rect Bounds() const override;

  BOOST_DESCRIBE_CLASS(SpriteRenderer, (Drawable), (sprite, color, flipX, flipY, blend), (), ())

 private:
  Affine Pose() const;
};

}  // namespace engine
