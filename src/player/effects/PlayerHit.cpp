#include "player/effects/PlayerHit.h"

#include "engine/SceneObject.h"
#include "engine/motion/FrameAnimator.h"

namespace game {
namespace {

constexpr float kShown = 0.3f;  // s

}  // namespace

void PlayerHit::OnShow() {
  if (object().isActive()) return;
  object().Switch(true);
  anim->Restart();
  After(kShown, [this] { object().Switch(false); });
}

}  // namespace game
