#pragma once

#include <boost/describe.hpp>
#include <utility>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/camera/CameraRig.h"
#include "engine/camera/CameraZone.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"

namespace game {

// Widens the view, or narrows it, when its zone is first entered.
class CustomCameraMap : public Component {
 public:
  Ref<CameraZone> triggerCamera;
  bool isTriger = false;
  float AddSizeCamera = 0;  // units, to half of the view's height
  float OffsetYPlayer = 0;

  void AtStart() override {
    triggerCamera->entered.Replace(this, [this] {
      if (std::exchange(isTriger, true)) return;
      LevelCamera().rig->ZoomBy(AddSizeCamera, /*seconds=*/1);
      LevelCamera().rig->followOffset.y = OffsetYPlayer;
    });
  }

  BOOST_DESCRIBE_CLASS(CustomCameraMap, (), (triggerCamera, AddSizeCamera, OffsetYPlayer), (), ())
};

}  // namespace game
