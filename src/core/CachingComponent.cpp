/*
 * Looks for the body on the first request and remembers the answer, even when there is none.
 */
#include "core/CachingComponent.h"

#include "engine/SceneObject.h"
#include "engine/physics/Body.h"

namespace game {

const Ref<Body>& CachingComponent::rigidbody2D() {
  if (!rigidbody2D_) rigidbody2D_ = object().Find<Body>();
  return *rigidbody2D_;
}

}  // namespace game
