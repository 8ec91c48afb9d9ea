/*
 * Directs the end of a map. OnStarted takes the controls away and makes the soldier run to the
 * right by himself, or first shows the boss in a short film. OnEnded stops him, and then either
 * the fight with the boss begins or he cheers and the story's ending runs. OnInit must come first,
 * as it ties both events to their steps.
 */
#include "level/scripts/PreGameOver.h"

#include "bosses/BossManager.h"
#include "fx/AudioManager.h"
#include "gameplay/GameState.h"
#include "gameplay/HUDManager.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "player/story/PlayerManagerStory.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"

namespace game {
namespace {

void CreateBoss() {
  if (Game().bossManager) Game().bossManager->CreateBoss();
}

}  // namespace

void PreGameOver::OnInit() {
  // A second call must not add the handlers again, or each step would run twice.
  if (isinit) return;
  isinit = true;
  OnStarted.Add(this, &PreGameOver::StartRun);
  OnEnded.Add(this, &PreGameOver::EndRun);
}

void PreGameOver::EachFrame() {
  if (!object().IsHeld() && IsRunning()) LocalSoldier().OnMovement(BaseCharactor::Right);
}

bool PreGameOver::IsRunning() const { return isinit && isStart && LocalSoldier().isAutoRun; }

void PreGameOver::StartRun() {
  GameStateManager& state = *Game().StateManager;
  isStart = true;
  Game().hudManager->HideControl();
  state.SetPreview();
  if (hasBoss) {
    Game().audioManager->Boss_Background();
    state.SetWaitingBoss();
  }
  // With a preview the run does not start yet: the end of the film sets isAutoRun.
  if (isPreviewCamera) return ShowBoss();
  LocalSoldier().GunCurrent->WeaponCurrent().OnRelease();
  LocalSoldier()._PlayerSpine->ResetAnimTarget();
  LocalSoldier().isAutoRun = true;
  if (hasBoss) Game().hudManager->WarningBoss->Switch(true);
}

void PreGameOver::ShowBoss() {
  Game().StateManager->SetPreview();
  // The handler is in place before the film plays, so that its end cannot be missed.
  cinematics->finished.Replace(this, [this] {
    Game().hudManager->HideSkipPreviewBoss();
    // He runs on only if the run has started and not yet ended; a preview shown outside a run
    // leaves him standing.
    LocalSoldier().isAutoRun = isStart;
  });
  cinematics->Play();
  CreateBoss();
  LocalSoldier().Steer(BaseCharactor::Release);
  Game().hudManager->ShowSkipPreviewBoss([this] { StopPreviewCamera(); });
}

void PreGameOver::StopPreviewCamera() {
  cinematics->Stop();
  if (skipPreviewEvent) skipPreviewEvent();
}

void PreGameOver::EndRun() {
  // IsRunning is false from here on, so EachFrame steers him no further.
  isStart = false;
  LevelCamera().isMapEnded = true;
  LocalSoldier()._PlayerInput->OnRemoveInput(false);
  LocalSoldier()._PlayerSpine->OnIdle(true);
  LocalSoldier().isAutoRun = false;
  if (hasBoss) return BeginFight();
  LocalSoldier()._PlayerSpine->OnVictory();
  PlayerManagerStory::Instance()->OnRunGameOver();
}

void PreGameOver::BeginFight() {
  Game().hudManager->WarningBoss->Switch(false);
  // Undoes the preview state and the hidden controls that StartRun left behind.
  Game().StateManager->SetGameRuning();
  Game().hudManager->ShowControl();
  // With a preview the boss was already made in ShowBoss, so he is not made a second time.
  if (!isPreviewCamera) CreateBoss();
}

void PreGameOver::EndMap() {
  if (Game().bossManager && Game().bossManager->Boss) return CreateBoss();
  Game().hudManager->HideControl();
  PlayerManagerStory::Instance()->OnRunGameOver();
}

}  // namespace game
