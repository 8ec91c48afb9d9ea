/*
 * Closes in on the player, stabs within reach, and deals the damage at the clip's own event
 * through a collider set on the blade.
 */
#include "enemies/roster/infantry/EnemyKnife.h"

#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"

namespace game {
namespace {

constexpr float kReach = 1.5f;  // units

}  // namespace

void EnemyKnife::UpdateState(float deltaTime) {
  Brawler::UpdateState(deltaTime);
  // Cuts the walk short on reaching the player, so that he can strike at once.
  if (isChangeState && IsWalking() && IsAtPlayer()) ChangeState();
}

bool EnemyKnife::EnterAttack() {
  if (!CanReachPlayer(kReach)) return false;
  Enter(modeLv == 0 ? Attack01 : Attack02);
  return true;
}

void EnemyKnife::OnEvent(TrackEntry&, const std::string& name) {
  if (!name.starts_with("hummer")) return;
  // The collider must be moved first, as the strike is dealt from where it stands.
  colliderKnife->object().SetPosition(muzzle_.position());
  Strike(*colliderKnife, cacheEnemy->Damage);
}

void EnemyKnife::OnComplete(TrackEntry& entry) {
  Brawler::OnComplete(entry);
  if (NumberOf(entry) == Attack01) RepeatAttack(1);
  if (NumberOf(entry) == Attack02) RepeatAttack(modeLv);
}

}  // namespace game
