/*
 * Registers the camera's components with the `Catalogue` in a single call; a new one is added to
 * this list.
 */
#include "engine/camera/CameraComponents.h"

#include "engine/camera/CameraCinematic.h"
#include "engine/camera/CameraRig.h"
#include "engine/camera/CameraTransitions.h"
#include "engine/camera/CameraZone.h"
#include "engine/camera/NumericBoundaries.h"
#include "engine/data/Catalogue.h"

namespace engine {

void AddCameraComponents() {
  Catalogue::Add<CameraCinematic, CameraRig, CameraTransitions, CameraZone, NumericBoundaries>();
}

}  // namespace engine
