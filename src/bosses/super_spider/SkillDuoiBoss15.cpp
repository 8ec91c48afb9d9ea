/*
 * Plays one tail strike in either of two ways. Attack plays the strike clip and then the
 * withdrawal on the spot, while Run ignores clips and moves the object down to the ground and back
 * up by its own gravity. Both keep the damage and the callback, and both end in Finish, which
 * hides the object before it calls back.
 */
#include "bosses/super_spider/SkillDuoiBoss15.h"

#include "bosses/frame/ClipCues.h"
#include "bosses/frame/Stagecraft.h"
#include "bosses/parts/HurtKorrin.h"
#include "enemies/HurtKorrins.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "level/InLevel.h"

namespace game {
namespace {

enum { kStrike, kWithdrawal };
constexpr float kDropGravity = 3 * Physics::kGravity;
constexpr float kDropReach = 1;  // units

}  // namespace

void SkillDuoiBoss15::AtCreation() {
  skeletonAnimation->clipEvent.Add(this, [this](TrackEntry&, const std::string& name) {
    if (!ClipCues::IsCue(name)) coll->Switch(true);
  });
  skeletonAnimation->clipCompleted.Add(this, &SkillDuoiBoss15::OnComplete);
}

void SkillDuoiBoss15::Attack(float damage, std::function<void()> done) {
  Done = std::move(done);
  damage_ = damage;
  coll->Switch(false);
  skeletonAnimation->Play(0, ClipAt(kStrike));
}

void SkillDuoiBoss15::OnComplete(TrackEntry& entry) {
  if (&entry.clip() != &ClipAt(kStrike)) return Finish();
  coll->Switch(false);
  skeletonAnimation->Play(0, ClipAt(kWithdrawal));
}

void SkillDuoiBoss15::TriggerEntered(Collider& other) { HurtKorrin(other, damage_); }

void SkillDuoiBoss15::Run(float damage, std::function<void()> done) {
  Done = std::move(done);
  damage_ = damage;
  coll->Switch(false);
  // With no clip left to complete, OnComplete cannot end the drop early.
  skeletonAnimation->ClearAll();
  posY_ = object().position().y;
  speed_ = 0;
  gravity_ = kDropGravity;
  isInit = true;
}

void SkillDuoiBoss15::OnUpdate(float deltaTime) {
  speed_ += gravity_ * deltaTime;
  const float step = speed_ * deltaTime;
  const Vec2 place = object().position();
  // The ground is probed just as far as this step would fall, so the tail turns back before it
  // sinks in.
  if (step < 0 && GroundBelow(place, -step, mask)) return CheckStop();
  object().SetPosition(place + Vec2{0, step});
  if (step > 0 && place.y + step >= posY_) Finish();
}

void SkillDuoiBoss15::CheckStop() {
  speed_ = 0;
  gravity_ = -kDropGravity;
  HurtKorrins(object().position(), kDropReach, damage_, EWeapon::NONE, &BaseCharactor::GetPosition);
}

void SkillDuoiBoss15::Finish() {
  object().Switch(false);
  // Done is emptied before the call, so the callback may start another strike and set a new one.
  if (const auto done = std::exchange(Done, nullptr)) done();
}

}  // namespace game
