#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/Resources.h"

namespace engine {
class Skeleton;
class SoundClip;
class TrackEntry;
}  // namespace engine

namespace game {

// What goes with the clips of the skeleton on its object, and changes nothing in the fight: sounds,
// explosions, and rotors that turn whatever else plays.
class MachineCues : public Component {
 public:
  struct Cue {
    std::string clip;
    float time = 0;  // s after its start
    Asset<SoundClip> sound;
    float blast = 0;  // the size of an explosion
    Vec2 at;          // its place, while the skeleton looks right
    BOOST_DESCRIBE_CLASS(Cue, (), (clip, time, sound, blast, at), (), ())
  };

  std::vector<Cue> cues;
  std::string always;  // loops on the highest track
  float volume = 0.5f;

  void AtCreation() override;
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(MachineCues, (), (cues, always, volume), (), ())

 private:
  Routine Give(const Cue& cue, Ref<TrackEntry> entry);

  Ref<Skeleton> skeleton_;
};

}  // namespace game
