#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/Random.h"
#include "engine/sound/SoundSource.h"

namespace game {

// One event's sound in several variants, which may overlap. Those that begin in the same moment are
// softer and softer, or together they would drown everything else.
class Audios : public SoundSource {
 public:
  std::vector<Asset<SoundClip>> audios;

  void PlayAny(float pan = 0);

  BOOST_DESCRIBE_CLASS(Audios, (SoundSource), (audios), (), ())

 private:
  float moment_ = -1;  // level time at which it began
  int inMoment_ = 0;
  Random random_;  // its own: what is heard must not change what happens
};

}  // namespace game
