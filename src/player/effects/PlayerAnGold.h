#pragma once

#include "player/effects/PlayerEffect.h"

namespace game {

// A coin is picked up.
class PlayerAnGold : public PlayerEffect {
 public:
  void OnPlay(Vec2 position);

  BOOST_DESCRIBE_CLASS(PlayerAnGold, (PlayerEffect), (), (), ())
};

}  // namespace game
