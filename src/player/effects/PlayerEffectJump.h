#pragma once

#include "player/effects/PlayerEffect.h"

namespace game {

// Dust where a soldier lands.
class PlayerEffectJump : public PlayerEffect {
 public:
  void OnPlay(Vec2 position) { ShowAt(position); }

  BOOST_DESCRIBE_CLASS(PlayerEffectJump, (PlayerEffect), (), (), ())
};

}  // namespace game
