/*
 * Plays the opening and the closing of a level. Begin waits for the game and the soldier, then
 * either lets him run in or sends the plane, from whose door he drops by parachute. When the level
 * is done, OnRunGameOver raises isPreGameOver and, in single play, reaches Complete either
 * directly or through the closing scene, whose OnEnded leads there too. Complete lowers the flag
 * again and, in single play, posts COMPLETED_GAME.
 */
#include "player/story/PlayerManagerStory.h"

#include "core/EventDispatcher.h"
#include "core/data/ELevel.h"
#include "core/persistence/ProfileManager.h"
#include "enemies/EnemyManager.h"
#include "enemies/roster/aircraft/EnemyHelicopter.h"
#include "engine/World.h"
#include "engine/camera/CameraRig.h"
#include "fx/AudioController.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "multiplayer/match/PVPManager.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "player/SkillManager.h"
#include "player/story/PlayerSetupGameBegin.h"
#include "player/story/PlayerSetupGameOver.h"
#include "player/story/StoryPlane.h"

namespace game {
namespace {

constexpr float kWiderView = 1.8f;  // units that the view grows by for the plane
constexpr int kLevelsPerScene = 6;
constexpr std::string_view kFirstFinish = "com.mirodane.kelvastor2.first.finish.map.";

bool IsSingle() { return GameMode::Instance().IsSingle(); }
bool IsTutorial() { return GameMode::Instance().IsTutorial(); }

}  // namespace

void PlayerManagerStory::AtCreation() { StartRoutine(Begin()); }

Routine PlayerManagerStory::Begin() {
  // The soldier may not exist yet at creation, so he is tested for before IsInit is asked of him.
  co_await Until([] {
    const Ref<GameManager>& game = GameManager::Instance();
    return GameState() == EGamePlay::BEGIN && game->player && game->player->IsInit();
  });
  isPreGameOver = false;
  if (typeBegin == TypeBegin::RUN) {
    RunIn();
  } else {
    StartAirPlain();
  }
}

void PlayerManagerStory::RunIn() {
  // posPlayerStart serves when the run has no starting point of its own. In the tutorial the
  // callback returns at once, so neither StartPlay nor the camera is set going here.
  playerRun->OnRun(playerRun->tfBegin ? playerRun->tfBegin->position() : posPlayerStart, [] {
    if (IsTutorial()) return;
    StartPlay();
    LevelCamera().AddPlayer(LocalSoldier().object(), 0);
  });
  LocalSoldier()._PlayerSpine->OnIdle(true);
  AudioController::Instance().PlaySound_P(LocalSoldier()._audioGoGo, 1);
}

void PlayerManagerStory::StartPlay() {
  if (const Ref<EnemyHelicopter>& helicopter = EnemyManager::Instance()->enemy_helicopter) {
    helicopter->object().Switch(true);
    helicopter->Init();
  }
  const GameManager& game = Game();
  if (game.skillManager) game.skillManager->Init();
  // Comes last, so that the helicopter and the skills are set up before the game runs.
  game.StateManager->SetGameRuning();
}

void PlayerManagerStory::StartAirPlain() {
  if (IsSingle()) {
    CameraRig& view = *LevelCamera().rig;
    view.ZoomBy(kWiderView);
    view.CutToGoal();
  }
  // StartPlay is not called on this path; the end of the flight raises OnAirPlainStartGameEnded
  // instead.
  plane->Fly([this](Vec2 door) { DropPlayer(door); }, [this] { OnAirPlainStartGameEnded(); });
}

void PlayerManagerStory::SetPosEffectAir(Vec2 position) {
  plane->effect->object().SetPosition(position);
}

void PlayerManagerStory::DropPlayer(Vec2 door) {
  // StartAirPlain is public, so the plane can also fly in a level with a run-in, and then nobody
  // jumps.
  if (typeBegin == TypeBegin::RUN) return;
  PlayerMain& player = LocalSoldier();
  if (!IsSingle()) {
    player.object().Switch(true);
    player._PlayerInput->OnRemoveInput(true);
  }
  player._PlayerSpine->SetParachute(door);
  StartRoutine(FollowPlayer());
}

// From the plane's door on he would pull the view up and down again.
Routine PlayerManagerStory::FollowPlayer() {
  // Landing counts too: on ground above the camera's height he would never sink below it, and the
  // wait would not end.
  co_await Until([] {
    return LocalSoldier().GetPosition().y < LevelCamera().camPos.y ||
           LocalSoldier().isFirtTouchGround;
  });
  LevelCamera().AddPlayer(LocalSoldier().object(), 0);
}

void PlayerManagerStory::OnRunGameOver() {
  isPreGameOver = true;
  EnemyManager::Instance()->IsInit = false;
  const GameMode::ModePlay mode = GameMode::Instance().modePlay;
  if (IsSingle()) {
    if (HasClosingScene()) {
      PlayEnd();
    } else {
      Complete();
    }
  } else if (mode == GameMode::PvpMode && !PVPManager::Instance()->OnCompleteMap()) {
    PlayEnd();
  }
}

// Every sixth level of the campaign has one, when it is finished for the first time.
bool PlayerManagerStory::HasClosingScene() const {
  bool isFirst = false;
  const int level = static_cast<int>(ProfileManager::eLevelCurrent);
  // Levels count from 0 here: 5, 11 and 17 leave a remainder of 5 and qualify, while 6 leaves 0.
  if (GameMode::Instance().modePlay == GameMode::Campaign &&
      level % kLevelsPerScene == kLevelsPerScene - 1) {
    const std::string key = Text(kFirstFinish, NameOf(ProfileManager::eLevelCurrent));
    // Asking also sets the mark, so outside the tutorial a second call for the same level answers
    // false. The mark is set even where the level turns out to have no scene.
    isFirst = world().preferences.GetInt(key) == 0;
    world().preferences.Set(key, 1);
  }
  return typeGameEnd != 0 && playerGameOver && (isFirst || IsTutorial());
}

void PlayerManagerStory::PlayEnd() {
  if (objSkip) objSkip->Switch(true);
  // The scene can be played more than once, and a second listener would run Complete twice.
  if (!playerGameOver->OnEnded.IsHeardBy(this))
    playerGameOver->OnEnded.Add(this, &PlayerManagerStory::Complete);
  playerGameOver->OnBegin();
}

void PlayerManagerStory::Complete() {
  if (objSkip) objSkip->Switch(false);
  isPreGameOver = false;
  if (IsSingle()) EventDispatcher::PostEvent(EventID::COMPLETED_GAME);
}

}  // namespace game
