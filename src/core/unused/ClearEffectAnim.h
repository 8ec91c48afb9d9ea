#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/SceneObject.h"

namespace game {

// Switches its object off again a while after it was switched on.
class ClearEffectAnim : public Component {
 public:
  float time = 3;  // s

  void WhenSwitchedOn() override {
    After(time, [this] { object().Switch(false); });
  }

  BOOST_DESCRIBE_CLASS(ClearEffectAnim, (), (time), (), ())
};

}  // namespace game
