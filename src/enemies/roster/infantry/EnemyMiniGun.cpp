/*
 * Chains the wind-up clip Attack_1 into the firing clip Attack_2, whose repeats grow with modeLv.
 */
#include "enemies/roster/infantry/EnemyMiniGun.h"

namespace game {
namespace {

constexpr int kBullet = 11;

}  // namespace

void EnemyMiniGun::AtCreation() {
  Gunner::AtCreation();
  muzzle2_ = skeletonAnimation->FindBone(strBoneGuntip3);
  barrel2_ = skeletonAnimation->FindBone(strBoneGuntip4);
}

void EnemyMiniGun::OnEvent(TrackEntry&, const std::string& name) {
  // Names are compared whole, since "shoot2" also starts with "shoot". Each muzzle is paired with
  // the other's barrel field, because barrel2_ lies behind the first muzzle.
  if (name == "shoot") ShootBullet(kBullet, muzzle_, barrel2_);
  if (name == "shoot2") ShootBullet(kBullet, muzzle2_, barrel_);
}

void EnemyMiniGun::OnComplete(TrackEntry& entry) {
  Gunner::OnComplete(entry);
  const int clip = NumberOf(entry);
  if (clip == Attack_2) GoOnFiring(Attack_2, modeLv + 1);
  if (clip != Attack_1) return;
  if (IsFrozen()) {
    StartOver();
  } else {
    PlayAnim(Attack_2, kFiring, /*loop=*/false);
  }
}

}  // namespace game
