#pragma once

#include <boost/describe/enum.hpp>

#include "engine/draw/Painter.h"
#include "engine/motion/Appearance.h"
#include "engine/ui/Element.h"

namespace engine {

// From where a picture fills up.
enum class Fill { None, FromLeft, FromRight, FromBottom, FromTop, Clockwise };
BOOST_DESCRIBE_ENUM(Fill, None, FromLeft, FromRight, FromBottom, FromTop, Clockwise)

// A sprite, stretched over its rectangle; without one, a plain area. The borders that the art
// gives a sprite keep their width.
class Image : public Element, public Colored<Image> {
 public:
  Asset<Sprite> sprite;
  Color color;
  bool keepsShape = false;  // fits into the rectangle instead of stretching
  bool acceptsTouches = true;
  Fill fill = Fill::None;
  float fillAmount = 1;  // 0 to 1

  void Draw(Painter& painter) override;
  bool AcceptsTouches() const override { return acceptsTouches; }
  float PreferredWidth() const override;
  float PreferredHeight() const override;

  BOOST_DESCRIBE_CLASS(Image, (Element),
                       (sprite, color, keepsShape, acceptsTouches, fill, fillAmount), (), ())

 private:
  Rect Area() const;
  void DrawGrid(Painter& painter, const Rect& area) const;
  void DrawRound(Painter& painter, const Rect& area) const;
};

}  // namespace engine
