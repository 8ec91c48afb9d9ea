/*
 * Aims first and kneels to fire once the aim has settled. The aim clip plays on the kFiring layer
 * over the body, so LeaveAttack and Freeze must empty that layer.
 */
#include "enemies/roster/infantry/EnemyRocket.h"

#include "enemies/roster/projectiles/RocketEnemy.h"
#include "gameplay/GameManager.h"
#include "player/PlayerMain.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

constexpr float kLowerTime = 0.3f;  // s to lower the launcher

}  // namespace

void EnemyRocket::AtCreation() {
  Infantry::AtCreation();
  aim_.Take(*skeletonAnimation, strBoneTarget);
}

bool EnemyRocket::EnterAttack() {
  if (!IsRising()) Enter(Aim_Target);
  return !IsRising();
}

void EnemyRocket::StartState() {
  Infantry::StartState();
  if (ownState() != Aim_Target) return;
  aim_.StartAt(muzzle_);
  PlayAnim(Aim_Target, kFiring, /*loop=*/false);
}

void EnemyRocket::UpdateState(float deltaTime) {
  Infantry::UpdateState(deltaTime);
  if (!isChangeState || (ownState() != Aim_Target && ownState() != Attack)) return;
  // Follow comes first in the test so that he keeps tracking the player while he fires; only from
  // Aim_Target does a settled aim start the attack.
  if (!aim_.Follow(AimGoal(), deltaTime) || ownState() == Attack) return;
  Enter(Attack);
  PlayAnim(Attack, kBody, /*loop=*/false);
}

void EnemyRocket::OnEvent(TrackEntry&, const std::string& name) {
  if (!name.starts_with("shoot")) return;
  const GameManager& game = Game();
  // Brings the angle into 0 to 360 and counts it from 90: a rotation of -30 becomes 330, then 240.
  const float heading = std::trunc(Repeat(muzzle_.rotation(), 360) - 90);
  game.bulletManager->CreateRocketEnemy(muzzle_.position())
      .SetFire(0, game.player->Origin(), cacheEnemy->Damage, heading);
}

void EnemyRocket::OnComplete(TrackEntry& entry) {
  Infantry::OnComplete(entry);
  if (NumberOf(entry) == Attack) RepeatAttack(modeLv + 1);
}

void EnemyRocket::LeaveAttack() {
  SetEmptyAnim(kFiring, kLowerTime);
  LeaveRest();
}

void EnemyRocket::Freeze() {
  // Freezing breaks off the attack, so he has to reload before the next.
  if (isAttack) ResetTimeReload();
  attackCount = 0;
  SetEmptyAnim(kFiring, 0);
  Infantry::Freeze();
}

}  // namespace game
