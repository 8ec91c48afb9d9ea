#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "core/data/LevelData.h"
#include "engine/Component.h"
#include "level/layout/WaveLines.h"

namespace game {

// Gives the wave zone on its object its waves. One with a trigger is entered in the level's list
// and holds the view around it; one without is started and stepped by a script.
class WaveFight : public Component {
 public:
  WaveLines waves;
  int level = kAsTheLevel;  // of enemies who name none
  float width = 14;         // units to which the view is held

  void AtStart() override;

  BOOST_DESCRIBE_CLASS(WaveFight, (), (waves, level, width), (), ())
};

}  // namespace game
