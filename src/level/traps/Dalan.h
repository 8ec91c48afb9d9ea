/*
 * Holds a stone's damage, which DalanAttack reads on a hit, and its sound.
 */
#pragma once

#include <boost/describe.hpp>

#include "core/CachingComponent.h"
#include "core/Game.h"
#include "engine/sound/SoundSource.h"

namespace game {

// A rolling stone.
class Dalan : public CachingComponent {
 public:
  float Damaged = 10;
  Ref<SoundSource> mAudio;

  // TrapManager calls it for a stone as it takes one.
  void OnInit();

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(Dalan, (), (Damaged, mAudio), (), ())
};

}  // namespace game
