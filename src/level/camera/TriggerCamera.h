#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/camera/CameraZone.h"

namespace game {

// The zone of a scripted scene.
class TriggerCamera : public CameraZone {
 public:
  int POOrder = 0;

  BOOST_DESCRIBE_CLASS(TriggerCamera, (CameraZone), (POOrder), (), ())
};

}  // namespace game
