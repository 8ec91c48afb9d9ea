#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/camera/CameraZone.h"

namespace game {

// Lets the scenery pass by itself from a zone on, as if the ground were a vehicle.
class BackgroundMoveManager : public Component {
 public:
  Ref<CameraZone> zoomTrigger;

  void AtStart() override;

  BOOST_DESCRIBE_CLASS(BackgroundMoveManager, (), (zoomTrigger), (), ())
};

}  // namespace game
