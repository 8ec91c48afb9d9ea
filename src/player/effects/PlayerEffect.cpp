#include "player/effects/PlayerEffect.h"

#include "engine/SceneObject.h"

namespace game {

void PlayerEffect::AtCreation() { skeleton->clipCompleted.Add(this, &PlayerEffect::Count); }

void PlayerEffect::Show(int times, float timeScale) {
  timesLeft_ = times;
  object().Switch(true);
  skeleton->timeScale = timeScale;
  skeleton->Play(0, anim, times != 1);
}

void PlayerEffect::Count(TrackEntry&) {
  if (timesLeft_ > 0 && --timesLeft_ == 0) object().Switch(false);
}

}  // namespace game
