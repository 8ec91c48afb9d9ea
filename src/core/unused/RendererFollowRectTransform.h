/*
 * Stretches a picture over an interface rectangle by multiplying its object's local scale by the
 * wanted size over the present one, once, at start.
 */
#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "engine/draw/Painter.h"
#include "engine/ui/UiRect.h"

namespace game {

// Scales its object so that a picture covers a rectangle of the interface.
class RendererFollowRectTransform : public Component {
 public:
  Ref<Drawable> renderer;
  Ref<UiRect> rectTransformFollow;

  void AtStart() override {
    if (!renderer || !rectTransformFollow) return;
    const Vec2 has = renderer->Bounds().Size();
    const Vec2 wanted =
        Scaled(rectTransformFollow->Area().Size(), rectTransformFollow->object().scale());
    // A picture without extent would mean a division by zero, so the scale then stays as it is. A
    // picture 2 wide for a rectangle 6 wide triples the x scale.
    if (has.x > 0 && has.y > 0)
      object().SetLocalScale(Scaled(object().localScale(), {wanted.x / has.x, wanted.y / has.y}));
  }

  BOOST_DESCRIBE_CLASS(RendererFollowRectTransform, (), (renderer, rectTransformFollow), (), ())
};

}  // namespace game
