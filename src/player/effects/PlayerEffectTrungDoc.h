#pragma once

#include "player/effects/PlayerEffect.h"

namespace game {

// The cloud around a poisoned soldier. Whoever is poisoned hides it again.
class PlayerEffectTrungDoc : public PlayerEffect {
 public:
  void OnPlay() { Show(kUntilHidden); }

  BOOST_DESCRIBE_CLASS(PlayerEffectTrungDoc, (PlayerEffect), (), (), ())
};

}  // namespace game
