#include "enemies/roster/infantry/ZombieKnife.h"

#include "engine/physics/Collider.h"

namespace game {
namespace {

constexpr float kReach = 2;     // units
constexpr float kLeapPace = 3;  // times its speed

}  // namespace

float ZombieKnife::Pace() const { return IsJumping() ? kLeapPace : Brawler::Pace(); }

bool ZombieKnife::EnterAttack() {
  if (!CanReachPlayer(kReach)) return false;
  Enter(Attack);
  return true;
}

void ZombieKnife::OnEvent(TrackEntry&, const std::string& name) {
  if (name == "shoot") Strike(*colliderKnife, cacheEnemy->Damage);
}

// It enters the state anew for each slash, and so turns after the player.
void ZombieKnife::OnComplete(TrackEntry& entry) {
  Brawler::OnComplete(entry);
  if (NumberOf(entry) != Attack) return;
  RepeatAttack(modeLv + 1);
  isChangeState = false;
}

}  // namespace game
