#include "level/scenery/Water.h"

#include "level/camera/CameraController.h"

namespace game {

void Water::AfterUpdates() {
  if (isFlowCamera)
    object().SetPosition({CameraController::Instance()->Position().x, object().position().y});
  MyRenderer->material.offset.x = Repeat(LevelTime() * SPEED, MAX_X_Offset);
}

}  // namespace game
