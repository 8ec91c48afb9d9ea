/*
 * Throws a bomb when the attack clip raises its event, with a force drawn from the distance to the
 * player. An attack begins as soon as OnAttack allows it, and the clip repeats by modeLv.
 */
#include "enemies/roster/infantry/EnemyGrenade.h"

#include <algorithm>

#include "fx/AudioManager.h"
#include "gameplay/GameManager.h"
#include "weapons/projectiles/BombManager.h"

namespace game {
namespace {

constexpr int kBomb = 1;
constexpr float kBlastRadius = 1.5f;
constexpr float kForce = 400;  // for each unit of distance, before chance divides it
constexpr float kLeastForce = 10;
constexpr float kMostForce = 500;

}  // namespace

EnemyGrenade::EnemyGrenade() : Infantry(SharedStates<EState>()) { entryWay_ = {3, 4}; }

void EnemyGrenade::OnAttack() {
  // A refused attack costs him a whole reload, so he does not try again at once.
  if (CannotAttack()) return ResetTimeReload();
  Infantry::OnAttack();
  ChangeState();
}

bool EnemyGrenade::EnterAttack() {
  Enter(Attack);
  return true;
}

void EnemyGrenade::OnEvent(TrackEntry&, const std::string& name) {
  if (!name.starts_with("thown")) return;
  const GameManager& game = Game();
  game.audioManager->PlayThrownGrenade();
  // At 4 units a draw of 5 gives 4 * 400 / 5 = 320; at 10 units a draw of 4 gives 1000, which is
  // cut to 500.
  const float force = std::abs(GetPosition().x - PlayerX()) * kForce / RandomUpTo(3, 7);
  game.bombManager->CreateBomb(muzzle_.position(), kBomb, Flip(), cacheEnemy->Damage,
                               std::clamp(std::trunc(force), kLeastForce, kMostForce),
                               kBlastRadius);
}

void EnemyGrenade::OnComplete(TrackEntry& entry) {
  Infantry::OnComplete(entry);
  if (NumberOf(entry) == Attack) RepeatAttack(modeLv + 1);
}

void EnemyGrenade::Advance() {
  if (Chance(1, 4)) {
    Rest();
  } else {
    Infantry::Advance();
  }
}

}  // namespace game
