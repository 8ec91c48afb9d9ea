#include "engine/skeleton/BoneFollower.h"

#include "engine/SceneObject.h"

namespace engine {

void BoneFollower::AtStart() { followed_ = skeleton->FindBone(bone); }

void BoneFollower::AfterUpdates() {
  if (!followed_) return;
  object().SetPosition(followed_.position());
  if (!turns) return;
  const Ref<SceneObject> parent = object().parent();
  if (!parent || parent->scale().x > 0) return object().SetRotation(followed_.rotation());
  // Below a mirrored object, the mirror turns it round already.
  const Vec2 ahead = DirectionOf(followed_.rotation());
  object().SetLocalRotation(AngleOf(parent->pose().Inverse().Direction(ahead)));
}

}  // namespace engine
