#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Resources.h"

namespace engine {
class SoundClip;
}

namespace game {

// Something to look at, once: particles and animators that play from the moment it is switched on.
// It hides when its time is over.
class Effect : public Component {
 public:
  float life = 1;  // s
  Asset<SoundClip> sound;
  float volume = 0.2f;

  // Begins again, over what is still to be seen.
  void Prolong();

  void WhenSwitchedOn() override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(Effect, (), (life, sound, volume), (), ())
};

}  // namespace game
