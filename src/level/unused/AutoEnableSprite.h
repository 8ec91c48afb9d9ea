#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "level/camera/CameraController.h"
#include "level/scenery/MapElement.h"

namespace game {

// Switches the sprites below it one by one, for scenery outside the level's groups.
class AutoEnableSprite : public MapElement {
 public:
  AutoEnableSprite() { canControlSpriteVisible = true; }

  void EachFrame() override {
    if (CameraController::Instance() && LevelCamera().isInit) CheckMapView();
  }

  BOOST_DESCRIBE_CLASS(AutoEnableSprite, (MapElement), (), (), ())
};

}  // namespace game
