/*
 * Runs waves from the player's entry into a trigger to the release of the view. OnInit arms the
 * trigger, Enter starts the waves once, and Complete ends the hold and reports the end.
 */
#include "enemies/waves/AutoSpawnEnemies.h"

#include "engine/camera/CameraZone.h"
#include "gameplay/GameManager.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"

namespace game::SpawnEnemy {
namespace {

constexpr float kOpeningSpeed = 5;  // units/s

}  // namespace

void AutoSpawnEnemies::OnInit() {
  if (basetrigger) {
    if (const Ref<PlayerMain>& player = Game().player) basetrigger->target = player->object();
    basetrigger->entered.Replace(this, [this] { Enter(); });
  }
  Prepare();
}

void AutoSpawnEnemies::Enter() {
  if (std::exchange(isInit, true)) return;
  if (OnStarted) OnStarted();
  OnStart(view.left.value_or(LevelCamera().LeftCamera()));
}

void AutoSpawnEnemies::OnStart(float LeftBoundary) {
  view.left = LeftBoundary;
  if (!IsTutorialLevel()) hold_ = LevelCamera().HoldView(view);
  StartWaves();
}

void AutoSpawnEnemies::Complete() {
  hold_.reset();
  if (basetrigger) basetrigger->object().Switch(false);
  // Calls in eventCompleted replace the rest, including the checkpoint. Otherwise eventCompleted2
  // runs first, then OnCompleted or, without one, the checkpoint.
  if (!eventCompleted.calls.empty()) return eventCompleted();
  eventCompleted2();
  if (OnCompleted) {
    OnCompleted();
  } else {
    LevelCamera().NewCheckpoint(true, kOpeningSpeed);
  }
}

}  // namespace game::SpawnEnemy
