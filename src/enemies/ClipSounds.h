#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Resources.h"

namespace engine {
class SoundClip;
}

namespace game {

// Lets the events of a skeleton's clips be heard: a bolt, a wind-up, a swing.
class ClipSounds : public Component {
 public:
  struct Cue {
    std::string event;
    Asset<engine::SoundClip> sound;
    float volume = 0.3f;
    BOOST_DESCRIBE_CLASS(Cue, (), (event, sound, volume), (), ())
  };
  std::vector<Cue> cues;

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(ClipSounds, (), (cues), (), ())
};

}  // namespace game
