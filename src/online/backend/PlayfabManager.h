#pragma once

#include <boost/describe/class.hpp>

#include "core/InScene.h"
#include "engine/Component.h"

namespace game {

// The game's server.
class PlayfabManager : public Component, public InScene<PlayfabManager> {
 public:
  // The day was checked, by the server's time or, when that does not come, by the device's.
  bool isTimeReady = false;

  BOOST_DESCRIBE_CLASS(PlayfabManager, (), (), (), ())
};

}  // namespace game
