/*
 * Compares each frame whether the watched object's position lies in the rectangle with the last
 * answer, and acts only on a change, so starting inside counts as an entry.
 */
#include "engine/camera/CameraZone.h"

#include "engine/World.h"

namespace engine {

void CameraZone::AtStart() { rig_ = world().FindFirst<CameraRig>(); }

bool CameraZone::HoldsTarget() const {
  const Ref<SceneObject> watched = target || !rig_ ? target : rig_->FirstTarget();
  return watched && Rect::Around(object().position(), size).Contains(watched->position());
}

void CameraZone::AfterUpdates() {
  const bool isInside = HoldsTarget();
  if (isInside == isInside_) return;
  isInside_ = isInside;
  if (isInside && rig_ && orthographicSize) rig_->ZoomTo(*orthographicSize, zoomSeconds);
  (isInside ? entered : left)();
}

}  // namespace engine
