/*
 * Listens to the skeleton beside it from creation on, and restarts the child named after the "@"
 * of a cue.
 */
#include "bosses/frame/ClipCues.h"

#include "engine/SceneObject.h"
#include "engine/skeleton/Skeleton.h"

namespace game {

void ClipCues::AtCreation() {
  object().Find<Skeleton>()->clipEvent.Add(this, [this](TrackEntry&, const std::string& event) {
    if (!IsCue(event)) return;
    SceneObject& child = *object().Child(std::string_view(event).substr(1));
    // Off first, so that a child still showing starts anew.
    child.Switch(false);
    child.Switch(true);
  });
}

}  // namespace game
