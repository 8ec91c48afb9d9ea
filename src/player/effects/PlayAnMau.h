/*
 * Declares the healing effect, which adds an optional sound to the counted playing of
 * PlayerEffect.
 */
#pragma once

#include "player/effects/PlayerEffect.h"

namespace engine {
class SoundClip;
}

namespace game {

// Healing.
class PlayAnMau : public PlayerEffect {
 public:
  Asset<SoundClip> _audio;

  void OnPlay();

  BOOST_DESCRIBE_CLASS(PlayAnMau, (PlayerEffect), (_audio), (), ())
};

}  // namespace game
