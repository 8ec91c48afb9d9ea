/*
 * Hands the chosen boundaries, and if wanted a follow offset, to the level camera when a zone is
 * first entered.
 */
#include "level/camera/SetupCamera.h"

#include <utility>

#include "engine/SceneObject.h"
#include "engine/camera/CameraRig.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"

namespace game {

void SetupCamera::AtStart() {
  // Without a zone, the boundaries change just when SetUpBaoundary is called from elsewhere.
  if (!zoomTrigger) return;
  zoomTrigger->entered.Add(this, [this] {
    if (std::exchange(isSetup, true)) return;
    SetUpBaoundary();
    if (isOffsetCamera) LevelCamera().rig->followOffset = offset;
  });
}

void SetupCamera::SetUpBaoundary() {
  // An empty value marks a side that is not chosen, so 0 remains usable as a real boundary.
  const auto chosen = [](bool isChosen, float place) {
    return isChosen ? std::optional(place) : std::nullopt;
  };
  LevelCamera().SetBoundaries({.left = chosen(isLeft, boundaryLeft),
                               .right = chosen(isRight, boundaryRight),
                               .top = chosen(isTop, boundaryTop),
                               .bottom = chosen(isBottom, boundaryBottom)});
}

}  // namespace game
