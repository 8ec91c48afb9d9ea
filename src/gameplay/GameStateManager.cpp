/*
 * Moves the game between its states and carries out what goes with each change: panels, results,
 * managers that pause or go on. Many changes pass through Enter, which refuses a repeated state
 * and whatever comes after a win or a loss, so the effects behind it run once per change. Defeat
 * takes longer: GameOver starts a routine that waits, may offer a revival and otherwise ends in
 * SetGameLost. IsHeld does not look at the state, but at which panels and registered objects are
 * active.
 */
#include "gameplay/GameStateManager.h"

#include <algorithm>

#include "bosses/BossManager.h"
#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "enemies/EnemyManager.h"
#include "fx/AudioManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/HUDManager.h"
#include "gameplay/result/InforGamePlay.h"
#include "gameplay/result/PopupRescue.h"
#include "gameplay/result/PopupWinLost.h"
#include "level/boss_mode/BossModeProfile.h"
#include "level/traps/JetpackManager.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "player/SkillManager.h"
#include "player/controls/ControllerSetting.h"
#include "tools/autocheck/AutoCheckLevel.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"
#include "weapons/projectiles/BombManager.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

constexpr float kTimeToFall = 1;     // s between the soldier's death and what follows from it
constexpr float kLongestScene = 15;  // s
constexpr int kBoss32Level = 4;

// Undoes the pausing in SetGameRescue. Skill and enemy managers may be missing from a scene; the
// jetpack manager is needed only in jetpack mode.
void ResumeManagers() {
  GameManager& game = Game();
  game.bombManager->SetResume();
  game.bulletManager->Resume();
  if (game.skillManager) game.skillManager->OnResume();
  if (EnemyManager::Instance()) EnemyManager::Instance()->OnResume();
  if (game.isJetpackMode) JetpackManager::Instance()->OnResume();
}

void ReleaseGun() {
  const Ref<PlayerMain>& player = Game().player;
  if (player && player->isActive()) player->GunCurrent->WeaponCurrent().OnRelease();
}

}  // namespace

// Won and lost games stay so.
bool GameStateManager::Enter(EGamePlay state) {
  // False covers both a repeated request and a finished game; the callers in this file then skip
  // their side effects.
  if (EState == state || IsOver()) return false;
  EState = state;
  return true;
}

void GameStateManager::Hold(SceneObject& asker) {
  // Taking the asker out first keeps it in the list at most once, so one Release is enough however
  // often it asked.
  Release(asker);
  holders_.push_back(asker);
}

void GameStateManager::Release(const SceneObject& asker) { std::erase(holders_, &asker); }

bool GameStateManager::IsHeld() const {
  if (!GameMode::Instance().IsSingle()) return false;
  // A holder that has been switched off, or whose reference is empty, no longer counts, even if it
  // never called Release.
  const auto holds = [](const Ref<SceneObject>& asker) { return asker && asker->isActive(); };
  return holds(inforGamePlayPause->object()) || holds(popupRescue->object()) ||
         std::ranges::any_of(holders_, holds);
}

void GameStateManager::InitObject() {
  GameManager& game = Game();
  game.bombManager->SetResume();
  game.bulletManager->Resume();
  game.hudManager->txtStart->Switch(true);
  game.hudManager->HideControl();
  inforGamePlayPause->Init();
}

// Sets the state without Enter, so a new game can begin from any state, even a finished one.
// OnGameBegin runs afterwards and already finds BEGIN.
void GameStateManager::SetBegin() {
  EState = EGamePlay::BEGIN;
  GameManager& game = Game();
  if (game.OnGameBegin) game.OnGameBegin();
  if (game.bossManager && game.bossManager->Boss32)
    game.bossManager->Boss32->InitEnemy(DataLoader::boss, kBoss32Level);
}

void GameStateManager::SetGameRuning() {
  // While the panel's control is open, the request goes to its Back instead, and this method
  // leaves the state alone.
  if (EState == EGamePlay::PAUSE && inforGamePlayPause->control->object().isActive()) {
    inforGamePlayPause->control->Back();
    return;
  }
  // Has to be read before Enter overwrites the state: only the start of a game counts as a play
  // and brings the starting controls, a return from a pause does not.
  const bool begins = EState == EGamePlay::BEGIN;
  if (!Enter(EGamePlay::RUNNING)) return;
  if (begins) {
    const GameMode& mode = GameMode::Instance();
    if (mode.modePlay == GameMode::Boss_Mode)
      ProfileManager::bossModeProfile->UpPlayCount(mode.modeBossMode);
    Game().hudManager->ShowControlStartGame();
  }
  ResumeAll();
}

void GameStateManager::CloseTutorial() {
  Game().hudManager->ShowControl();
  ResumeAll();
}

// SetGameRuning calls this after the state has changed, so ShowPopup closes the pause panel.
// CloseTutorial leaves the state alone, so in PAUSE the panel would be shown.
void GameStateManager::ResumeAll() {
  ResumeManagers();
  popupRescue->object().Switch(false);
  descr.Resume();
  ShowPopup();
  AutoCheckLevel::EndLevel();
}

// The managers are not paused one by one here: the open panel makes IsHeld true in a single-player
// game.
void GameStateManager::SetGamePause() {
  if (!Enter(EGamePlay::PAUSE)) return;
  inforGamePlayPause->Show();
  ShowPopup();
  descr.Pause();
}

// Brings the panel in line with the state when called. LeadSoldier and EndMatch set PAUSE without
// this call, so they open no panel.
void GameStateManager::ShowPopup() {
  inforGamePlayPause->object().Switch(EState == EGamePlay::PAUSE);
}

void GameStateManager::GameOver() {
  // Repeated events during the wait do not start it again. The state is still unchanged, so a win
  // can come in before the defeat is settled.
  if (IsOver() || losing_.IsRunning()) return;
  Game().bulletManager->DestroyAll();
  Game().hudManager->HideControl();
  losing_ = StartRoutine(LoseOrRevive());
}

Routine GameStateManager::LoseOrRevive() {
  co_await Seconds(kTimeToFall);
  // No offer can open in a cut-scene that began as he fell.
  const auto waitsForScene = [this] {
    const Ref<PlayerMain>& player = Game().player;
    return EState == EGamePlay::PREVIEW && player && player->HP <= 0;
  };
  // Also ends when the player is gone or has health again, and after 15 s even if the cut-scene
  // has not finished.
  for (float time = 0; waitsForScene() && time < kLongestScene; time += FrameTime())
    co_await NextFrame();
  if (IsOver()) co_return;
  GameManager& game = Game();
  game.audioManager->StopAll();
  // SetGameRescue does nothing outside RUNNING, but the offer counts as used either way. On a
  // first death in play the popup opens and SetGameLost is left out; on a second one isRescue is
  // already true, no popup opens and the game is lost.
  if (!game.isRescue) SetGameRescue();
  game.isRescue = true;
  if (!popupRescue->object().isActive()) SetGameLost();
}

// Matters only while LoseOrRevive is waiting. The bullets and controls that GameOver took away are
// not brought back here.
void GameStateManager::CallOffDefeat() { losing_.Stop(); }

void GameStateManager::SetGameRescue() {
  if (EState != EGamePlay::RUNNING) return;
  EState = EGamePlay::PAUSE;
  popupRescue->Show();
  ReleaseGun();
  GameManager& game = Game();
  game.bombManager->SetPause();
  game.bulletManager->DestroyAll();
  if (EnemyManager::Instance()) EnemyManager::Instance()->OnPause();
  if (game.skillManager) game.skillManager->OnPause();
  if (game.isJetpackMode) JetpackManager::Instance()->OnPause();
  descr.Pause();
  if (AutoCheckLevel::isAutoCheck) popupRescue->Cancel();
}

// Leaves out the wait and the revive offer. A LoseOrRevive that is still waiting finds the game
// over and ends by itself.
void GameStateManager::GameOverNow() {
  Game().bulletManager->DestroyAll();
  Game().hudManager->HideControl();
  Game().audioManager->StopAll();
  SetGameLost();
}

void GameStateManager::SetGameLost() {
  if (!Enter(EGamePlay::LOST)) return;
  const GameMode& mode = GameMode::Instance();
  // The end of a match is its controller's business.
  if (mode.IsCampaign() || !mode.IsSingle()) inforGamePlayPause->object().Switch(false);
  if (mode.IsSingle()) {
    if (mode.IsCampaign()) ShowResult(EndMission::CampaignLost);
    if (mode.modePlay == GameMode::Boss_Mode) ShowResult(EndMission::BossModeLost);
    if (mode.modePlay == GameMode::PvpMode) ShowResult(EndMission::PvPLost);
  }
  descr.Pause();
}

void GameStateManager::SetGameWin() {
  if (!Enter(EGamePlay::WIN)) return;
  const GameMode& mode = GameMode::Instance();
  if (mode.IsCampaign()) {
    inforGamePlayPause->object().Switch(false);
    ShowResult(EndMission::CampaignWin);
  } else if (mode.modePlay == GameMode::Boss_Mode) {
    // Reached once per game, since Enter refuses a second win.
    ProfileManager::bossModeProfile->UpWinCount(mode.modeBossMode);
    ReleaseGun();
    if (Game().player) Game().player->_PlayerSpine->OnVictory();
    Game().bossManager->ShowLineBloodBoss(0, 1000);
    ShowResult(EndMission::BossModeWin);
  } else if (mode.modePlay == GameMode::PvpMode) {
    ShowResult(EndMission::PvPWin);
  }
  descr.Pause();
}

void GameStateManager::ShowResult(EndMission outcome) {
  // Set first, so that the outcome is in place when OnShow runs.
  popupEndMission->state = outcome;
  popupEndMission->OnShow();
}

void GameStateManager::SetWaitingBoss() {
  // Paused bullets fly on after SetGameRuning, which resumes the managers; GoOn changes the state
  // only.
  if (Enter(EGamePlay::WAITING_BOSS)) Game().bulletManager->Pause();
}

void GameStateManager::SetPreview() {
  // Destroyed rather than paused, so no old bullet flies on after the scene.
  if (Enter(EGamePlay::PREVIEW)) Game().bulletManager->DestroyAll();
}

}  // namespace game
