/*
 * Drops the camera's current backdrop to a height of -10 when the zone is triggered.
 */
#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/camera/CustomTriggerBoundary.h"
#include "level/scenery/ParallaxLayer.h"

namespace game {

class CustomTriggerBoundary;

// Takes the backdrop down to a lower part of the level.
class Map2_5 : public Component {
 public:
  Ref<CustomTriggerBoundary> triggerBoundaryMoveBackground;

  void AtStart() override {
    triggerBoundaryMoveBackground->OnTriggerEvent.Add([] {
      constexpr float kBelow = -10;
      // The layer is looked up at that moment, so a backdrop changed in the meantime is the one
      // that moves. In a level that runs sideways it follows the camera only along x, so the new
      // height lasts.
      SceneObject& backdrop = LevelCamera().parallaxLayer1->object();
      backdrop.SetPosition({backdrop.position().x, kBelow});
    });
  }

  BOOST_DESCRIBE_CLASS(Map2_5, (), (triggerBoundaryMoveBackground), (), ())
};

}  // namespace game
