#pragma once

#include "engine/motion/Appearance.h"
#include "engine/ui/Element.h"

namespace engine {

// Fades an element with all below it, or keeps fingers from it.
class CanvasGroup : public Element, public Appearance {
 public:
  float alpha = 1;
  bool interactable = true;   // else touches end here without effect
  bool blocksTouches = true;  // else they reach what lies behind

  void ChangeLook(Look& look) const override {
    look.tint.a *= alpha;
    look.isInteractable &= interactable;
    look.blocksTouches &= blocksTouches;
  }
  Color GetColor() const override { return Color().WithAlpha(alpha); }
  void SetColor(const Color& color) override { alpha = color.a; }

  BOOST_DESCRIBE_CLASS(CanvasGroup, (), (alpha, interactable, blocksTouches), (), ())
};

}  // namespace engine
