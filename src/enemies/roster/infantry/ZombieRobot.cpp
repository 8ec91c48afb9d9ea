/*
 * Runs two close-range attacks. Clip events switch the saw on and off, UpdateState deals its
 * damage while it runs, and the "shoot3" event lands a single blow.
 */
#include "enemies/roster/infantry/ZombieRobot.h"

#include "engine/physics/Collider.h"

namespace game {
namespace {

constexpr float kReach = 2;      // units
constexpr float kSawDamage = 3;  // a second, times its row's

}  // namespace

bool ZombieRobot::EnterAttack() {
  if (!CanReachPlayer(kReach)) return false;
  // An attack that was cut short may have left the saw running.
  isAttackKnife_ = false;
  Enter(Chance(1, modeLv + 1) ? Attack_1 : Attack_2);
  return true;
}

void ZombieRobot::UpdateState(float deltaTime) {
  Brawler::UpdateState(deltaTime);
  // The two attacks come first in the state list, so this leaves out the other states.
  if (!isAttackKnife_ || ownState() > Attack_2) return;
  Strike(ownState() == Attack_1 ? *colliderAttack1 : *colliderAttack2_2,
         kSawDamage * cacheEnemy->Damage * deltaTime);
}

void ZombieRobot::OnEvent(TrackEntry&, const std::string& name) {
  if (name == "shoot1-1" || name == "shoot4") isAttackKnife_ = true;
  if (name == "shoot1-2" || name == "shoot4-1") isAttackKnife_ = false;
  if (name == "shoot3") Strike(*colliderAttack2_1, cacheEnemy->Damage);
}

void ZombieRobot::OnComplete(TrackEntry& entry) {
  Brawler::OnComplete(entry);
  if (NumberOf(entry) <= Attack_2) RepeatAttack(1);
}

}  // namespace game
