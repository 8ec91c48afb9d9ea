#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "player/EControl.h"

namespace game {

// Puts the stick or button of its object where the player wants it.
class ControlOptionValue : public Component {
 public:
  EControl control{};
  EOptionControl option{};

  void WhenSwitchedOn() override;

  BOOST_DESCRIBE_CLASS(ControlOptionValue, (), (control, option), (), ())
};

}  // namespace game
