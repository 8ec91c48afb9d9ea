/*
 * Starts the first parallax layer and activates its objects on entry into the zoom trigger; the
 * layer is looked up at that moment.
 */
#include "level/BackgroundMoveManager.h"

#include "level/CameraController.h"
#include "level/ParallaxLayer.h"

namespace game {

void BackgroundMoveManager::AtStart() {
  if (!zoomTrigger) return;
  zoomTrigger->entered.Add(this, [] {
    ParallaxLayer& layer = *CameraController::Instance()->parallaxLayer1;
    layer.StartAuto();
    layer.ActiveAllObject();
  });
}

}  // namespace game
