#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Marks where the view stops for the flying saucer, for whoever draws the level.
class StopCamFightBossUFO : public Component {
 public:
  BOOST_DESCRIBE_CLASS(StopCamFightBossUFO, (), (), (), ())
};

}  // namespace game
