/*
 * Starts a wave by drawing the enemies of its turns and setting their level, and ends it by
 * freeing its markers.
 */
#include "multiplayer/race/AutoSpawnPvp.h"

#include "multiplayer/lobby/PvP_LocalPlayer.h"
#include "multiplayer/match/PVPManager.h"
#include "multiplayer/race/EnemyPoolPvp.h"
#include "multiplayer/race/TurnPvp.h"

namespace game {
namespace {

constexpr int kStrongestLevel = 14;

}  // namespace

void AutoSpawnPvp::OnInit() {
  if (std::exchange(isInit, true)) return;
  for (const Ref<SpawnEnemy::Turn>& turn : turns) turn.As<TurnPvp>()->Init();
  const int wave = std::clamp(*PvP_LocalPlayer::Instance().EnemyTurn, 0, kStrongestLevel);
  // With a factor of 2, wave 4 gives level 8, and wave 10 is held at 14.
  SetLevelEnemy(
      std::min(wave * PVPManager::Instance()->IncreaseEnemyLevelNextTurn, kStrongestLevel));
  Prepare();
  OnStarted();
  StartWaves();
}

void AutoSpawnPvp::Complete() {
  isInit = false;
  StopRoutines();
  // Must come before OnCompleted, whose listener may start the next wave at once from the same
  // pool.
  EnemyPoolPvp::Instance().DestroyEnemy();
  OnCompleted();
}

}  // namespace game
