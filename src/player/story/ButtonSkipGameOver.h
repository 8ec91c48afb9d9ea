#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Ends the closing scene at once.
class ButtonSkipGameOver : public Component {
 public:
  void OnSkip();

  BOOST_DESCRIBE_CLASS(ButtonSkipGameOver, (), (OnSkip), (), ())
};

}  // namespace game
