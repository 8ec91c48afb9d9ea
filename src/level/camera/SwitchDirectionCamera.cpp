/*
 * Changes the way that the level takes and then opens it up to the current checkpoint. A touch by
 * the player does both at once. After a gate it takes two steps: the turn happens in the dark, and
 * the opening waits until the view is back and the cinematic, if there is one, has finished.
 */
#include "level/camera/SwitchDirectionCamera.h"

#include <utility>

#include "engine/camera/NumericBoundaries.h"
#include "engine/physics/Collider.h"
#include "gameplay/EGamePlay.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameStateManager.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/gates/GateCampaign.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"

namespace game {
namespace {

constexpr float kOpeningAfterTurn = 15;  // units/s
constexpr float kOpenSky = 100;

}  // namespace

void SwitchDirectionCamera::AtStart() {
  if (CameraCinematics) CameraCinematics->finished.Add(this, &SwitchDirectionCamera::Resume);
  if (!gate) return;
  gate->OnOpenNewMapStarted.Add(this, &SwitchDirectionCamera::TurnInTheDark);
  // Having a listener here keeps the gate from giving the controls back itself, so PlayCinematics
  // has to lead to Resume.
  gate->OnOpenNewMapEnded.Add(this, [this] {
    PlayCinematics();
    if (objClear) objClear->Switch(true);
  });
}

void SwitchDirectionCamera::TurnInTheDark() {
  // The bottom is left out, so no new value is given for it.
  LevelCamera().SetBoundaries({.left = LeftBoundary, .right = RightBoundary, .top = kOpenSky});
  LevelCamera().orientaltion = oriental;
}

void SwitchDirectionCamera::TriggerEntered(Collider& other) {
  if (!IsKorrin(other)) return;
  LevelCamera().orientaltion = oriental;
  LevelCamera().NewCheckpoint(true, kOpeningAfterTurn);
}

void SwitchDirectionCamera::PlayCinematics() {
  // Plays once, whether the gate or the scene calls it first.
  if (std::exchange(isStart, true)) return;
  LevelCamera().orientaltion = oriental;
  if (!CameraCinematics) return Resume();
  TakeControls();
  LocalSoldier()._PlayerSpine->OnIdle(true);
  Game().StateManager->LeadSoldier();
  CameraCinematics->Play();
}

void SwitchDirectionCamera::Resume() {
  GoOnRunning();
  LevelCamera().NewCheckpoint(true, kOpeningAfterTurn);
}

}  // namespace game
