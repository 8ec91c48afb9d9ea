/*
 * Shows the hurt flash with its sound for 0.3 seconds, then hides it.
 */
#include "player/effects/PlayerHit.h"

#include "engine/SceneObject.h"
#include "engine/motion/FrameAnimator.h"
#include "fx/AudioController.h"

namespace game {
namespace {

constexpr float kShown = 0.3f;  // s

}  // namespace

void PlayerHit::OnShow() {
  // Hits during a flash are ignored, so neither sound nor timer piles up.
  if (object().isActive()) return;
  object().Switch(true);
  anim->Restart();
  AudioController::Instance().PlaySound_P(sound, 1);
  After(kShown, [this] { object().Switch(false); });
}

}  // namespace game
