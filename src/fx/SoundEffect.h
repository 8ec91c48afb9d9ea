#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/sound/SoundSource.h"
#include "fx/SoundSettings.h"

namespace game {

// A source that a template starts, without code that could ask whether the player wants sounds.
class SoundEffect : public SoundSource {
 public:
  void WhenSwitchedOn() override {
    mute = !IsSoundOn();
    SoundSource::WhenSwitchedOn();
  }

  BOOST_DESCRIBE_CLASS(SoundEffect, (SoundSource), (), (), ())
};

}  // namespace game
