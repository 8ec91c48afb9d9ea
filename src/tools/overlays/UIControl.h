#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "core/SplashScreen.h"

namespace game {

// Hides what a film of the game should not show.
class UIControl : public Component {
 public:
  std::vector<Ref<SceneObject>> AllObject;

  void EachFrame() override {
    if (!SplashScreen::_isBuildMarketing) return;
    for (const Ref<SceneObject>& hidden : AllObject) hidden->Switch(false);
  }

  BOOST_DESCRIBE_CLASS(UIControl, (), (AllObject), (), ())
};

}  // namespace game
