/*
 * Holds the checkpoint while the gate stands, releases soldiers on a timer, and opens the way once
 * it is destroyed. Structure calls Stand in each frame of play and starts StartEffect on death.
 */
#include "enemies/roster/structures/Gate.h"

#include "enemies/BaseEnemy2.h"
#include "enemies/machinery/Battlefield.h"
#include "engine/Random.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameState.h"
#include "level/camera/CameraController.h"
#include "level/gates/GateCampaign.h"

namespace game {
namespace {

using namespace battlefield;

constexpr float kReleaseTime = 5;  // s
constexpr float kBeyondView = 2;   // units
constexpr float kLeastVision = 0.5f;
constexpr float kMostVision = 8;
constexpr int kFewestBlasts = 2;
constexpr int kMostBlasts = 4;
constexpr float kOpeningSpeed = 15;  // units/s of the view

}  // namespace

void Gate::OnStarted() {
  if (!avaliablePass) HoldCheckpoint(*this);
}

void Gate::Stand(float deltaTime) {
  // Structure sets the flash colour just before calling Stand, so green has to be overridden here,
  // in each frame.
  sprite->color.g = 1;  // it flashes yellow
  // The timer advances only while automatic release is on.
  if (!isAutoCreateEnemy || (timeCreateEnemy_ += deltaTime) <= kReleaseTime) return;
  timeCreateEnemy_ = 0;
  AutoCreateEnemy();
}

void Gate::AutoCreateEnemy() {
  if (RandomReal(0, 1) > 0.5f) {
    CreateEnemyKnife();
  } else {
    CreateEnemyGrenade();
  }
}

void Gate::Release(ETypeEnemy kind) {
  Deploy(kind, {ArenaCenter().x - HalfArena().x - kBeyondView, 0}, kLeastVision, kMostVision);
}

Routine Gate::StartEffect() {
  // Stand keeps being called during the blasts, because isInit stays set, so this is what stops
  // new soldiers.
  isAutoCreateEnemy = false;
  sprite->Play(0, "Break");
  // Two to four blasts hold the opening back for 1 to 2 s.
  co_await Blasts(tfTarget.size() > 1 ? RandomUpTo(kFewestBlasts, kMostBlasts) : 1, 1);
  CountOff();
  if (gate) {
    co_await Until(IsGameRunning);  // not while he lies dead
    gate->StartRun();
  } else {
    LevelCamera().NewCheckpoint(/*isTween=*/true, kOpeningSpeed);
  }
  Game().fxManager->ShowExplosionSpine(Origin(), /*isSecond=*/false);
  object().Switch(false);
}

}  // namespace game
