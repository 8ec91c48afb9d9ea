/*
 * Subscribes to the zone's entry at start; the camera's layer is looked up only when that fires.
 */
#include "level/unused/BackgroundMoveManager.h"

#include "level/camera/CameraController.h"
#include "level/scenery/ParallaxLayer.h"

namespace game {

void BackgroundMoveManager::AtStart() {
  if (!zoomTrigger) return;
  zoomTrigger->entered.Add(this, [] {
    ParallaxLayer& layer = *LevelCamera().parallaxLayer1;
    layer.StartAuto();
    layer.ActiveAllObject();
  });
}

}  // namespace game
