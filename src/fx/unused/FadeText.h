#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "engine/ui/Label.h"

namespace game {

// A text that fades away.
class FadeText : public Component {
 public:
  static constexpr float kFade = 0.01f;  // of its alpha, each frame

  void AtStart() override { text_ = object().Find<Label>(); }
  void EachFrame() override {
    if (text_->color.a > 0) text_->color = Color{}.WithAlpha(text_->color.a - kFade);
  }

  BOOST_DESCRIBE_CLASS(FadeText, (), (), (), ())

 private:
  Ref<Label> text_;
};

}  // namespace game
