/*
 * Drives the mortar soldier's attack. Entering the Attack state sits him down, an event whose name
 * begins with "shoot" sends off one shell, and a finished Attack clip calls RepeatAttack with
 * modeLv + 1. LeaveAttack picks between walking and resting.
 */
#include "enemies/roster/infantry/EnemySungCoi.h"

#include <algorithm>

#include "gameplay/GameManager.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

constexpr float kShellSpeed = 3;       // times his own
constexpr float kFastestShell = 3;     // units/s
constexpr float kShortestTurn = 1.5f;  // s until a shell heads down
constexpr float kLongestTurn = 2;

}  // namespace

bool EnemySungCoi::EnterAttack() {
  if (IsRising() || IsFrozen()) return false;
  Enter(Attack);
  return true;
}

void EnemySungCoi::StartState() {
  Infantry::StartState();
  if (ownState() == Attack) Sit(true);
}

void EnemySungCoi::OnEvent(TrackEntry&, const std::string& name) {
  if (!name.starts_with("shoot")) return;
  // At Speed 0.8 a shell flies at 2.4 units/s; above Speed 1 the cap keeps it at 3.
  Game().bulletManager->CreateBulletSungCoi(
      std::min(kShellSpeed * cacheEnemy->Speed, kFastestShell), cacheEnemy->Damage,
      RandomReal(kShortestTurn, kLongestTurn), muzzle_.position(),
      muzzle_.position() - barrel_.position());
}

void EnemySungCoi::OnComplete(TrackEntry& entry) {
  Infantry::OnComplete(entry);
  if (NumberOf(entry) == Attack) RepeatAttack(modeLv + 1);
}

void EnemySungCoi::LeaveAttack() {
  const bool walks = cacheEnemyData->ismove && Chance(2, 3);
  if (walks) {
    Advance();
  } else {
    Rest();
  }
}

}  // namespace game
