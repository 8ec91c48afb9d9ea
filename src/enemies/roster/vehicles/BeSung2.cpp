/*
 * Fires three barrels from one attack clip while the aim bone swings up and down. `StartAttack`
 * sets the middle of the swing and the number of plays, `UpdateState` moves the bone, and
 * `OnEvent` fires the barrel that belongs to the event's name.
 */
#include "enemies/roster/vehicles/BeSung2.h"

#include "core/data/TagString.h"
#include "engine/Random.h"
#include "engine/physics/Collider.h"
#include "gameplay/GameManager.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

constexpr int kAimTrack = 1;
constexpr float kSweep = 1;          // units, in as many seconds
constexpr int kPlays = 3;            // of an attack, and as many more for each step of power
constexpr float kFastestShell = 16;  // units/s
constexpr float kSpeedSpread = 2;

// Row i belongs to `guns_[i]`, so both must keep the same order. The shares add up to 1: one shell
// from each barrel carries the full damage together.
constexpr struct {
  std::string_view event;
  float share;  // of its damage
  float size;
} kShells[] = {{"shoot1", 0.5f, 1.5f}, {"shoot2", 0.25f, 0.75f}, {"shoot3", 0.25f, 0.75f}};

}  // namespace

void BeSung2::AtCreation() {
  WalkingGun::AtCreation();
  Skeleton& skeleton = *skeletonAnimation;
  guns_ = {{{skeleton, strBoneGun1, strBoneGun2},
            {skeleton, strBoneGun3, strBoneGun4},
            {skeleton, strBoneGun5, strBoneGun6}}};
  boneAim_ = skeleton.FindBone(strBoneAim);
}

void BeSung2::StartAttack() {
  const Vec2 muzzle = SeenBy(*skeletonAnimation, guns_[0].position());
  boneAim_.SetLocalPosition(muzzle);
  lowestAim_ = muzzle - Vec2{0, kSweep / 2};
  // Half a sweep above the lowest point is the muzzle's own height, so the aim starts without a
  // jump. It is 0.5 units higher after half a second and 0.5 lower after one and a half.
  timePingPongAim_ = kSweep / 2;
  // That makes 3 plays with `modeLv` 0 and 9 with 2.
  maxAttack_ = kPlays * (modeLv + 1);
  PlayAnim(Aim, kAimTrack, /*loop=*/false);
}

void BeSung2::UpdateState(float deltaTime) {
  WalkingGun::UpdateState(deltaTime);
  // The base class has run first, so this tests the stance it has just left.
  if (stance() != kAttack || !isChangeState) return;
  boneAim_.SetLocalPosition(lowestAim_ + Vec2{0, PingPong(timePingPongAim_, kSweep)});
  timePingPongAim_ += deltaTime;
}

void BeSung2::LowerGuns(float seconds) { SetEmptyAnim(kAimTrack, seconds); }

void BeSung2::OnEvent(TrackEntry&, const std::string& name) {
  for (size_t i = 0; i < guns_.size(); ++i) {
    if (name != kShells[i].event) continue;
    // Each shell draws its own speed, up to 2 units/s slower or faster, so they do not fly in
    // step.
    const float speed = ShellSpeed(kFastestShell) + RandomReal(-kSpeedSpread, kSpeedSpread);
    Game().bulletManager->CreateBulletBeSung(speed, cacheEnemy->Damage * kShells[i].share,
                                             guns_[i].position(), guns_[i].direction(),
                                             kShells[i].size);
  }
}

void BeSung2::TriggerEntered(Collider& other) {
  const std::string& tag = other.object().tag;
  if (tag == TagString::FOUND_GULF || tag == TagString::FOUND_JUMP || tag == TagString::FOUND_WALL)
    StayForGood();
}

}  // namespace game
