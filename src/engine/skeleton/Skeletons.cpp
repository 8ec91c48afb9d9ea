/*
 * Advances the active skeletons whose objects are not held, after dropping references to those
 * that are gone.
 */
#include "engine/skeleton/Skeletons.h"

#include "engine/skeleton/Skeleton.h"

namespace engine {

void Skeletons::Add(Skeleton& skeleton) { skeletons_.push_back(skeleton); }

void Skeletons::Step(float seconds) {
  std::erase_if(skeletons_, [](const Ref<Skeleton>& skeleton) { return !skeleton; });
  for (size_t i = 0; i < skeletons_.size(); ++i) {  // handlers may create more of them
    // A copy, because a handler that adds a skeleton may move the vector's storage during Advance.
    const Ref<Skeleton> skeleton = skeletons_[i];
    if (skeleton && skeleton->isActive() && !skeleton->object().IsHeld())
      skeleton->Advance(seconds);
  }
}

}  // namespace engine
