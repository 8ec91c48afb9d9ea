/*
 * Takes a soldier from facing the player to a finished burst, in phases that OnUpdate advances
 * while he may attack. OnAttack starts at Waiting; facing the player calls BeginAttack, RaiseGun
 * moves on to Aiming, and the first lock opens fire.
 */
#include "enemies/roster/infantry/Gunner.h"

namespace game {
namespace {

constexpr float kLowerTime = 0.2f;  // s to lower the gun

}  // namespace

void Gunner::AtCreation() {
  Infantry::AtCreation();
  aim_.Take(*skeletonAnimation, strBoneTarget);
}

void Gunner::OnUpdate(float deltaTime) {
  Infantry::OnUpdate(deltaTime);
  if (isInit && isAttack && !isDie && !IsFrozen()) Aim(deltaTime);
}

void Gunner::OnAttack() {
  if (CannotAttack()) return ResetTimeReload();
  StartOver();
  aim_.StartAt(muzzle_);
  Infantry::OnAttack();
}

void Gunner::Aim(float deltaTime) {
  if (phase_ == Phase::Waiting && FacesPlayer()) {
    phase_ = Phase::Preparing;
    BeginAttack();
  }
  if (phase_ < Phase::Aiming) return;
  // The aim is kept up while he fires, but OpenFire comes once an attack.
  if (!aim_.Follow(AimGoal(), deltaTime) || phase_ == Phase::Firing) return;
  phase_ = Phase::Firing;
  OpenFire();
}

void Gunner::RaiseGun() {
  phase_ = Phase::Aiming;
  Play(ESoldier::Aim_Target, kAiming);
}

void Gunner::OpenFire() { Play(ESoldier::Attack, kFiring); }

bool Gunner::GoOnFiring(int clip, int cycles) {
  // With cycles 3 the clip is replayed twice; being frozen ends the burst early.
  if (++attackCount < cycles && !IsFrozen()) {
    PlayAnim(clip, kFiring, /*loop=*/false);
    return true;
  }
  attackCount = 0;
  ResetTimeReload();
  SetEmptyAnim(kAiming, kLowerTime);
  SetEmptyAnim(kFiring, kLowerTime);
  return false;
}

}  // namespace game
