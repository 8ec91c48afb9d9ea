#include "enemies/roster/infantry/EnemyAkm.h"

namespace game {
namespace {

constexpr int kBullet = 9;          // the rifle's, among the enemies' bullets
constexpr float kLowerTime = 0.2f;  // s to lower the rifle

}  // namespace

EnemyAkm::EnemyAkm() : Infantry(SharedStates<EState>()) {}

void EnemyAkm::AtCreation() {
  Infantry::AtCreation();
  aim_.Take(*skeletonAnimation, strBoneTarget);
}

void EnemyAkm::OnUpdate(float deltaTime) {
  Infantry::OnUpdate(deltaTime);
  if (isInit && isAttack && !isDie) Aim(deltaTime);
}

void EnemyAkm::OnAttack() {
  if (state() == ESoldier::Parachute || IsFrozen()) return ResetTimeReload();
  isStartAttack_ = isLockAttack_ = false;
  aim_.StartAt(muzzle_);
  Infantry::OnAttack();
}

void EnemyAkm::Aim(float deltaTime) {
  if (IsFrozen()) return;
  if (!isStartAttack_) {
    if (!FacesPlayer()) return;
    isStartAttack_ = true;
    PlayAnim(Aim_Target, 2, /*loop=*/false);
  }
  if (!aim_.Follow(AimGoal(), deltaTime) || isLockAttack_) return;
  isLockAttack_ = true;
  PlayAnim(Attack, 1, /*loop=*/false);
}

void EnemyAkm::OnEvent(TrackEntry&, const std::string& name) {
  if (name.find("shoot") != std::string::npos) ShootBullet(kBullet);
}

void EnemyAkm::OnComplete(TrackEntry& entry) {
  Infantry::OnComplete(entry);
  if (NumberOf(entry) == Attack) GoOnFiring();
}

void EnemyAkm::GoOnFiring() {
  if (++attackCount <= modeLv && !IsFrozen()) return PlayAnim(Attack, 1, /*loop=*/false);
  attackCount = 0;
  ResetTimeReload();
  SetEmptyAnim(2, kLowerTime);
  SetEmptyAnim(1, kLowerTime);
}

}  // namespace game
