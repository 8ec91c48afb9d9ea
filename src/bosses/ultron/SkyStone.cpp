/*
 * Plays a stone as two clips, a fall and a break-up. Init starts the first with the attack box and
 * the ground collider on, and End starts the second with both off. When a clip completes,
 * OnClipEnd ends the harm or switches the object off.
 */
#include "bosses/ultron/SkyStone.h"

#include "enemies/boxes/AttackBox.h"
#include "engine/physics/Collider.h"
#include "fx/AudioController.h"

namespace game {
namespace {

constexpr std::string_view kFall = "start";
constexpr std::string_view kBreakUp = "end";

}  // namespace

void SkyStone::AtCreation() {
  attack_ = skeletonAnimation->FindBone(boneAttack);
  ground_ = skeletonAnimation->FindBone(boneGround);
  skeletonAnimation->clipCompleted.Add(this, &SkyStone::OnClipEnd);
}

void SkyStone::Init(float damage) {
  skeletonAnimation->Play(0, kFall);
  AudioController::Instance().PlaySound(clip, 1);
  FollowBones();
  attackBox->Active(damage, /*oneHit=*/true, nullptr);
  colliderGround->Switch(true);
  isInit = true;
}

void SkyStone::End() {
  // A second End before the next Init does nothing, so the break-up clip and its sound do not
  // start over.
  if (!std::exchange(isInit, false)) return;
  attackBox->Deactive();
  colliderGround->Switch(false);
  skeletonAnimation->Play(0, kBreakUp);
  AudioController::Instance().PlaySound(clip, 1);
}

void SkyStone::OnUpdate(float /*deltaTime*/) { FollowBones(); }

void SkyStone::FollowBones() {
  colliderGround->object().SetPosition(ground_.position());
  attackBox->object().SetPosition(attack_.position());
}

void SkyStone::OnClipEnd(TrackEntry& entry) {
  // Only the attack box goes off here; the ground collider stays on until End.
  if (entry.name() == kFall) attackBox->Deactive();
  if (entry.name() == kBreakUp) object().Switch(false);
}

}  // namespace game
