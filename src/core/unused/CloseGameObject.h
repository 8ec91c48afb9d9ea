#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"

namespace game {

// Hides its object a while after each time that it is shown.
class CloseGameObject : public Component {
 public:
  float TIME_HIDE = 3;  // s

  void WhenSwitchedOn() override {
    After(TIME_HIDE, [this] { object().Switch(false); });
  }

  BOOST_DESCRIBE_CLASS(CloseGameObject, (), (TIME_HIDE), (), ())
};

}  // namespace game
