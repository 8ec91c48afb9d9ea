/*
 * Carries the player on one ride, begun by RunThangMay and ended by Arrive. While the lift runs,
 * Ride turns the wheel, draws the view limits along and steps the lift; while it stands, the trap
 * is stepped instead. RunWaves goes on in both cases and starts the waves as the lift nears their
 * height.
 */
#include "level/lifts/Map4_5.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "enemies/EnemyManager.h"
#include "engine/Routine.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/motion/Smoothing.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/jetpack/TrapJetpack.h"
#include "level/lifts/ThangMayMap4.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr float kSeenBehindLift = 6;  // units
constexpr float kSeenAheadOfLift = 8;
constexpr float kSkyAbove = 7.5f;         // from where parachutes come
constexpr float kViewLag = 0.2f;          // s
constexpr float kOpeningAfterFerry = 15;  // units/s

}  // namespace

Routine Map4_5::Begin() {
  if (GameMode::Instance().modePlay == GameMode::Endless)
    for (const auto& waves : autoSpawns) waves->SetLevelEnemy(0);
  co_await Until(IsGameRunning);
  thangMay->ActiveStopKorrin(false);
  isInit = true;
}

void Map4_5::EachFrame() {
  if (!isInit || !IsGameRunning()) return;
  // The flag is taken back only while the player lives; otherwise it stays set for later.
  if (trap && LocalSoldier().HP > 0 && std::exchange(trap->isAttackToPlay, false)) trap->Reset();
  if (thangMay->isRunning) {
    Ride();
  } else if (trap) {
    trap->OnUpdate(FrameTime());
  }
  RunWaves();
}

void Map4_5::Ride() {
  tfBanhXe->SetLocalRotation(tfBanhXe->localRotation() - 2 * thangMay->speed);
  const auto [x, y] = thangMay->object().position();
  hold_->left = Smoothed(*hold_->left, x - kSeenBehindLift, veloL, kViewLag);
  hold_->right = Smoothed(*hold_->right, x + kSeenAheadOfLift, veloR, kViewLag);
  hold_->top = y + kSkyAbove;
  // Must be last: on arrival this calls Arrive, which releases the hold that the lines above write
  // to.
  thangMay->OnUpdate(FrameTime());
}

void Map4_5::RunWaves() {
  if (hasLeft_ && _idSpawn < autoSpawns.size()) {
    // Only height counts. Waves start in list order, at most one a frame, so a far entry holds
    // back those after it.
    const float way = thangMay->object().position().y - autoSpawns[_idSpawn]->object().position().y;
    if (std::abs(way) <= distanceToRunSpawn) autoSpawns[_idSpawn++]->OnInit();
  }
  for (const auto& waves : autoSpawns)
    if (waves->isInit) waves->OnUpdate(FrameTime());
}

void Map4_5::RunThangMay() {
  // The first call sets the flag and goes on; later ones return here.
  if (std::exchange(hasLeft_, true)) return;
  thangMay->Load(LocalSoldier().object());
  thangMay->ActiveStopKorrin(true);
  // The hold begins at the present edges of the view, so Ride can ease it towards the lift without
  // a jump.
  hold_ = LevelCamera().HoldView(
      {.left = LevelCamera().LeftCamera(), .right = LevelCamera().RightCamera()});
  EnemyManager::Instance()->enemyRandom.run = true;
  thangMay->Run(tfTargetThangMay->position(), [this] { Arrive(); });
}

void Map4_5::Arrive() {
  thangMay->collsStopKorrin.at(1)->Switch(false);
  hold_.reset();
  LevelCamera().NewCheckpoint(true, kOpeningAfterFerry);
  EnemyManager::Instance()->enemyRandom.run = false;
}

}  // namespace game
