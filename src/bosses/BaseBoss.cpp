/*
 * Takes a boss through hits and frames: a hit updates the health bar, then either calls OnHit or
 * removes him from the enemy list and calls OnDie.
 */
#include "bosses/BaseBoss.h"

#include "bosses/BossManager.h"
#include "engine/SceneObject.h"
#include "gameplay/GameState.h"
#include "gameplay/HUDManager.h"

namespace game {

void BaseBoss::Init() { object().Switch(true); }

void BaseBoss::Hit(float) {
  GameManager& game = Game();
  if (game.bossManager) game.bossManager->ShowLineBloodBoss(std::max(HP, 0.0f), cacheEnemy->HP);
  if (HP > 0) return OnHit();
  std::erase(game.ListEnemy, this);
  if (game.hudManager) game.hudManager->HideControl();
  OnDie();
}

void BaseBoss::OnUpdateBoss(float deltaTime) {
  const bool acts = isInit && IsGameRunning();
  // Equality means that the flag is out of date, so OnPause runs on a change and not every frame.
  if (isPaused == acts) OnPause(!acts);
  if (!acts) return;
  // The first acting frame starts the state; updates follow from the next one.
  if (isChangeState) {
    OnUpdateState(deltaTime);
  } else {
    OnStartState();
  }
}

}  // namespace game
