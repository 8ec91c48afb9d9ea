/*
 * Strikes when the player is within reach, with damage and forward movement both driven by the
 * clip's events.
 */
#include "enemies/roster/infantry/EnemyRiu.h"

#include "engine/physics/Collider.h"

namespace game {
namespace {

constexpr float kReach = 2;  // units

}  // namespace

bool EnemyRiu::EnterAttack() {
  if (!CanReachPlayer(kReach)) return false;
  // Cleared for each strike, so that "shoot" deals its damage once even if the event comes again.
  isAttack1_ = false;
  Enter(modeLv > 0 && Chance(2, 3) ? Attack02 : Attack01);
  return true;
}

void EnemyRiu::OnEvent(TrackEntry&, const std::string& name) {
  if (name == "shoot" && !std::exchange(isAttack1_, true))
    Strike(*colliderKnife, cacheEnemy->Damage);
  if (name == "shoot2") Strike(*colliderKnife2, cacheEnemy->Damage);
  if (name == "star") isMove = true;
  if (name == "end") isMove = false;
}

void EnemyRiu::OnComplete(TrackEntry& entry) {
  Brawler::OnComplete(entry);
  // Relies on both attacks being declared first.
  if (NumberOf(entry) <= Attack02) RepeatAttack(1);
}

}  // namespace game
