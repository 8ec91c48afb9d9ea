#pragma once

#include "engine/draw/Texture.h"
#include "engine/motion/Appearance.h"
#include "engine/ui/Element.h"

namespace engine {

// A whole texture that belongs to no atlas, such as a picture from the web.
class RawImage : public Element, public Colored<RawImage> {
 public:
  Asset<Texture> texture;
  Color color;
  Rect uv{{0, 0}, {1, 1}};
  bool acceptsTouches = true;

  void Draw(Painter& painter) override;
  bool AcceptsTouches() const override { return acceptsTouches; }

  BOOST_DESCRIBE_CLASS(RawImage, (Element), (texture, color, uv, acceptsTouches), (), ())
};

}  // namespace engine
