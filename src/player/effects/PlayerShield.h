#pragma once

#include "player/effects/PlayerEffect.h"

namespace game {

// The protection after a revive.
class PlayerShield : public PlayerEffect {
 public:
  void OnPlay() { Show(5); }

  BOOST_DESCRIBE_CLASS(PlayerShield, (PlayerEffect), (), (), ())
};

}  // namespace game
