#include "level/camera/SetupCamera.h"

#include <utility>

#include "engine/SceneObject.h"
#include "engine/camera/CameraRig.h"
#include "engine/camera/NumericBoundaries.h"
#include "engine/motion/Tween.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"

namespace game {

void SetupCamera::AtStart() {
  if (!zoomTrigger) return;
  zoomTrigger->entered.Add(this, [this] {
    if (std::exchange(isSetup, true)) return;
    SetUpBaoundary();
    if (isOffsetCamera) LevelCamera().rig->followOffset = offset;
  });
}

void SetupCamera::SetUpBaoundary() {
  if (isTop || isBottom || isLeft || isRight) Tween::CancelAllOf(LevelCamera().object());
  if (isTop) Boundaries().TopBoundary = boundaryTop;
  if (isBottom) Boundaries().BottomBoundary = boundaryBottom;
  if (isLeft) Boundaries().LeftBoundary = boundaryLeft;
  if (isRight) Boundaries().RightBoundary = boundaryRight;
}

}  // namespace game
