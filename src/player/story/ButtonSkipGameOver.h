#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

class PlayerSetupGameOver;

// Ends the closing scene at once.
class ButtonSkipGameOver : public Component {
 public:
  Ref<PlayerSetupGameOver> playerGameOver;

  void OnSkip();

  BOOST_DESCRIBE_CLASS(ButtonSkipGameOver, (), (playerGameOver, OnSkip), (), ())
};

}  // namespace game
