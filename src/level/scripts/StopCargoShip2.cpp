/*
 * Runs a fixed chain of steps, each started by the end of the one before: entering the trigger
 * docks the ship, docking begins the fight, the completed waves open the gate, and the open gate
 * frees the view. The controls are taken for both slides and shown again after each.
 */
#include "level/scripts/StopCargoShip2.h"

#include <utility>

#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/motion/Tween.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameState.h"
#include "gameplay/GameStateManager.h"
#include "gameplay/HUDManager.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/layout/Carrier.h"
#include "level/scenery/ParallaxLayer.h"

namespace game {
namespace {

constexpr float kDocking = 5;  // s
constexpr float kGateOpening = 2;
constexpr float kGateOpenAt = -0.63f;
constexpr float kOpeningFromShip = 5;  // units/s

}  // namespace

Carrier::Way StopCargoShip2::WayOfRide() const {
  const Vec2 middle = object().position();
  // Both limits are offsets from this object: at x 100, with MAX_LEFT -8 and MAX_RIGHT 8, the way
  // runs from 92 to 108.
  return {middle + Vec2{MAX_LEFT, 0}, middle + Vec2{MAX_RIGHT, 0}};
}

void StopCargoShip2::AtStart() {
  baseTrigger->entered.Replace(this, [this] { OnStop(); });
  autoSpawnEnemies->OnCompleted = [this] { OpenGate(); };
}

void StopCargoShip2::AfterUpdates() {
  // isInit keeps the waves still until BeginFight() has set them up.
  if (isInit && IsGameRunning()) autoSpawnEnemies->OnUpdate(FrameTime());
}

void StopCargoShip2::OnStop() {
  // Entering again must not restart the docking.
  if (std::exchange(isTrigger, true)) return;
  TakeControls();
  Game().StateManager->descr =
      Tween::MoveLocalX(*tfGate, 0, kDocking).With(Ease::SineInOut).Then([this] { BeginFight(); });
}

void StopCargoShip2::BeginFight() {
  isInit = true;
  objCanKorrin->Switch(false);
  const float x = object().position().x;
  // Kept in a member because the hold has to outlast this call; LetGoOn() resets it.
  hold_ = LevelCamera().HoldView({.left = x + MAX_LEFT, .right = x + MAX_RIGHT});
  autoSpawnEnemies->OnInit();
  autoSpawnEnemies->OnStart(x + MAX_LEFT);
  Game().hudManager->ShowControl();
  if (const Ref<ParallaxLayer>& backdrop = LevelCamera().parallaxLayer1;
      backdrop && backdrop->isAuto)
    backdrop->StopAuto();
}

void StopCargoShip2::OpenGate() {
  TakeControls();
  Game().StateManager->descr =
      Tween::MoveLocalX(*objGate, kGateOpenAt, kGateOpening).Then([this] { LetGoOn(); });
}

void StopCargoShip2::LetGoOn() {
  Game().hudManager->ShowControl();
  spriteRenderer->sortingLayer = "Gameplay";
  objGate->Switch(false);
  hold_.reset();
  LevelCamera().NewCheckpoint(true, kOpeningFromShip);
}

}  // namespace game
