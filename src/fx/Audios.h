#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/Random.h"
#include "engine/sound/SoundSource.h"

namespace game {

// One event's sound in several variants, which may overlap.
class Audios : public SoundSource {
 public:
  std::vector<Asset<SoundClip>> audios;

  void PlayAny();

  BOOST_DESCRIBE_CLASS(Audios, (SoundSource), (audios), (), ())

 private:
  Random random_;  // its own: what is heard must not change what happens
};

}  // namespace game
