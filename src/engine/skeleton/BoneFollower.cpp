#include "engine/skeleton/BoneFollower.h"

#include "engine/SceneObject.h"

namespace engine {

void BoneFollower::AtStart() { followed_ = skeleton->FindBone(bone); }

void BoneFollower::AfterUpdates() {
  if (!followed_) return;
  object().SetPosition(followed_.position());
  if (turns) object().SetRotation(followed_.rotation());
}

}  // namespace engine
