/*
 * Plays a skeleton clip a given number of times and hides the object when the last one completes.
 */
#include "player/effects/PlayerEffect.h"

#include "engine/SceneObject.h"

namespace game {
namespace {

constexpr float kQuick = 1.5f;

}  // namespace

void PlayerEffect::AtCreation() { skeleton->clipCompleted.Add(this, &PlayerEffect::Count); }

void PlayerEffect::ShowAt(Vec2 position) {
  object().SetPosition(position);
  skeleton->timeScale = kQuick;
  Show(1);
}

void PlayerEffect::Show(int times) {
  timesLeft_ = times;
  object().Switch(true);
  skeleton->Play(0, anim, times != 1);
}

void PlayerEffect::Count(TrackEntry&) {
  // Show(4) hides at the fourth completion; a count that starts at 0 never gets here, so the clip
  // loops on.
  if (timesLeft_ > 0 && --timesLeft_ == 0) object().Switch(false);
}

}  // namespace game
