/*
 * Remembers scale, rotation and, where there is a Body, its velocity and spin, and writes them
 * back on reuse. The local position is not kept, so the caller has to set it.
 */
#include "core/FreshCopy.h"

#include "engine/SceneObject.h"
#include "engine/physics/Body.h"

namespace game {

FreshCopy::FreshCopy(const SceneObject& made)
    : scale_(made.localScale()), rotation_(made.localRotation()) {
  if (const Ref<Body> body = made.Find<Body>()) {
    velocity_ = body->velocity;
    spin_ = body->spin;
  }
}

void FreshCopy::Restore(SceneObject& used, SceneObject& group) const {
  used.SetParent(group, SceneObject::Pose::KeepLocal);
  used.SetLocalScale(scale_);
  used.SetLocalRotation(rotation_);
  if (const Ref<Body> body = used.Find<Body>()) {
    body->velocity = velocity_;
    body->spin = spin_;
  }
}

}  // namespace game
