#pragma once

#include "engine/draw/Painter.h"
#include "engine/motion/Appearance.h"
#include "engine/ui/TextLayout.h"

namespace engine {

// A text in the scene, around its object's place or beside it, as `align` says.
class WorldLabel : public Drawable, public TextStyle, public Colored<WorldLabel> {
 public:
  std::string text;
  float characterSize = 0.1f;  // world units that ten units of the style's lengths make

  void Draw(Painter& painter) override;
  Rect Bounds() const override;

  BOOST_DESCRIBE_CLASS(WorldLabel, (Drawable, TextStyle), (text, characterSize), (), ())

 private:
  Affine Pose() const;
  Rect Area() const;
  const TextLayout& Layout() const;
  mutable TextLayout layout_;
};

}  // namespace engine
