#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/draw/Painter.h"

namespace game {

// What everybody who fights throws on the floor below him: the higher he is, the smaller it is, so
// that one sees where a jumper or flier will land.
class ContactShadows : public Drawable {
 public:
  Asset<Sprite> shadow;

  void Draw(Painter& painter) override;
  Rect Bounds() const override;

  BOOST_DESCRIBE_CLASS(ContactShadows, (Drawable), (shadow), (), ())

 private:
  void DrawBelow(Painter& painter, const Ref<Drawable>& fighter) const;
};

}  // namespace game
