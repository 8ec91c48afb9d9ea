#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/ui/Label.h"

namespace game {

// The panel over a scene that loads. It shows another tip each time.
class Loading : public Component {
 public:
  Ref<Label> text;
  Ref<UiRect> rect_Foreground;
  Ref<SceneObject> objCanvasTutorial;

  static bool IsOn();  // or the title is shown, which stands for it at the start

  void WhenSwitchedOn() override;

  BOOST_DESCRIBE_CLASS(Loading, (), (text, rect_Foreground, objCanvasTutorial), (), ())
};

}  // namespace game
