/*
 * Turns one playing of a skeleton clip into a fly-by. Fly stores two callbacks and starts the
 * clip; events inside it show the effect and call for the jump, and its completion hides the plane
 * and reports it gone.
 */
#include "player/story/StoryPlane.h"

#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "engine/SceneObject.h"
#include "engine/skeleton/Bone.h"
#include "engine/sound/SoundSource.h"

namespace game {

void StoryPlane::AtCreation() {
  skeleton->clipEvent.Add(this, &StoryPlane::HandleEvent);
  skeleton->clipCompleted.Add(this, &StoryPlane::HandleComplete);
}

void StoryPlane::Fly(std::function<void(Vec2)> onJump, std::function<void()> onGone) {
  // Both are set before the clip starts, because the handlers call them without asking whether
  // they are there.
  onJump_ = std::move(onJump);
  onGone_ = std::move(onGone);
  object().Switch(true);
  skeleton->Play(0, clip);
  if (ProfileManager::settingProfile->IsSound) sound->Play();
}

void StoryPlane::HandleEvent(TrackEntry&, const std::string& event) {
  if (event == "bui") {
    effect->object().Switch(true);
    effect->Play(0, "nhay");
  } else if (event == "nhay") {
    onJump_(skeleton->FindBone("NV").position());
  }
}

void StoryPlane::HandleComplete(TrackEntry&) {
  object().Switch(false);
  onGone_();
}

}  // namespace game
