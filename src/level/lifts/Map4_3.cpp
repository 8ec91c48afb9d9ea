/*
 * Runs a lift from stop to stop. GoStep sends it straight to the first stop; for later ones it
 * starts a warning, after which Warn removes the bar and calls RunThangMay. Arrive starts the
 * waves of the stop and moves stepId on, so from then on stepId - 1 is the stop where the lift
 * stands. EndMap arms LeaveWhenClear, which hands the player over to an automatic walk. EachFrame
 * drives the lift, the waves, the bombs and the warning.
 */
#include "level/lifts/Map4_3.h"

#include <algorithm>
#include <limits>

#include "enemies/BaseEnemy.h"
#include "enemies/EnemyManager.h"
#include "engine/Log.h"
#include "engine/Random.h"
#include "engine/Routine.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/data/NamedCall.h"
#include "engine/draw/SpriteRenderer.h"
#include "fx/FxManager.h"
#include "fx/Fx_Warning.h"
#include "gameplay/EGamePlay.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/GameStateManager.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/lifts/ThangMayMap4.h"
#include "level/scripts/PreGameOver.h"
#include "player/BaseCharactor.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "weapons/projectiles/BombManager.h"

namespace game {
namespace {

constexpr float kBarWarning = 2;  // s
constexpr float kBarBlinks = 8;
constexpr float kBombedWidth = 8;  // units

void SwitchEndZone(bool on) {
  if (const Ref<PreGameOver>& end = PreGameOver::Instance()) end->object().Child(1)->Switch(on);
}

}  // namespace

void Map4_3::AtStart() {
  if (!autoSpawns.empty() && autoSpawns.back()->OnCompleted.calls.empty())
    Log::Error(object().Path(), ": nothing follows the last stop");
  if (!autoSpawns.empty() && Calls(autoSpawns.back()->OnCompleted, "Map4_3.GoStep"))
    Log::Error(object().Path(), ": the last stop asks for one more");
  StartRoutine(Begin());
}

Routine Map4_3::Begin() {
  thangMay->ActiveStopKorrin(false);
  thangMay->SetColliderRun(false);
  LevelCamera().isVerticalDown = isVerticalDown;
  if (GameMode::Instance().modePlay == GameMode::Endless)
    for (const auto& stop : autoSpawns) stop->SetLevelEnemy(0);
  co_await Until(IsGameRunning);
  thangMay->Load(LocalSoldier().object());
  // Opens EachFrame, so it must come after the player is loaded. Bombs can already fall during the
  // wait for startTime.
  isInit = true;
  co_await Seconds(startTime);
  GoStep();
  SwitchEndZone(false);
}

void Map4_3::GoStep() {
  if (stepId >= autoSpawns.size()) return EndMap();
  // Random enemies run from here, through warning and ride, until Arrive stops them.
  EnemyManager::Instance()->enemyRandom.run = true;
  // No bar blocks the way to the first stop, so it needs no warning.
  if (stepId == 0) return RunThangMay();
  _timeWarning = kBarWarning;
}

void Map4_3::RunThangMay() {
  thangMay->SetColliderRun(true);
  thangMay->ActiveStopKorrin(true);
  thangMay->Run(autoSpawns.at(stepId)->object().position(), [this] { Arrive(); });
}

void Map4_3::Arrive() {
  EnemyManager::Instance()->enemyRandom.run = false;
  thangMay->SetColliderRun(false);
  // Starts the waves at the old index, then counts up: after the first stop stepId is 1, and Warn
  // takes bar 0.
  autoSpawns[stepId++]->OnInit();
  // In Endless the barriers open on arrival at the last stop, without waiting for EndMap.
  if (stepId == autoSpawns.size() && GameMode::Instance().modePlay == GameMode::Endless)
    thangMay->ActiveStopKorrin(false);
}

void Map4_3::EndMap() {
  checkEnd = true;
  SwitchEndZone(true);
}

void Map4_3::EachFrame() {
  if (!isInit || object().IsHeld()) return;
  const Ref<PreGameOver>& end = PreGameOver::Instance();
  // Stands before the running check so that the walk begun by LeaveWhenClear does not depend on
  // it. It ends once the end zone has started.
  if (LocalSoldier().isAutoRun && GameState() == EGamePlay::PREVIEW && !(end && end->isStart))
    LocalSoldier().OnMovement(BaseCharactor::Right);
  if (!IsGameRunning()) return;
  if (thangMay->isRunning) thangMay->OnUpdate(FrameTime());
  // The countdown starts at 0, so the first bombs fall in the first running frame after isInit. It
  // moves in Campaign alone.
  if (GameMode::Instance().modePlay == GameMode::Campaign && (_coolDownBomb -= FrameTime()) <= 0)
    DropBombs();
  for (const auto& stop : autoSpawns)
    if (stop->isInit) stop->OnUpdate(FrameTime());
  if (checkEnd) LeaveWhenClear();
  if (_timeWarning > 0) Warn();
}

void Map4_3::DropBombs() {
  _coolDownBomb = timeReloadBomb;
  GameManager& game = Game();
  const int bombs = RandomUpTo(2, 3);
  const float slice = kBombedWidth / static_cast<float>(bombs);
  for (int i = 0; i < bombs; ++i) {
    // One bomb falls at random within each slice, which keeps them spread. Two bombs get slices of
    // 4 units: one lands left of the camera's centre, the other right of it.
    const float x = LevelCamera().camPos.x - kBombedWidth / 2 +
                    slice * (static_cast<float>(i) + RandomReal(0, 1));
    game.fxManager->ShowFxWarning(1, {x, thangMay->object().position().y + 0.5f},
                                  Fx_Warning::CameraLock::None, Fx_Warning::ANYWHERE,
                                  thangMay->object());
    game.bombManager->CreateBombAirplane({x, LevelCamera().viewPos.maxY}, /*radius=*/1, damageBomb,
                                         true);
  }
}

void Map4_3::LeaveWhenClear() {
  GameManager& game = Game();
  const auto isInView = [](const Ref<BaseEnemy>& enemy) { return enemy && enemy->isInCamera; };
  // Tried again each frame until no enemy is in view and the player is alive.
  if (std::ranges::any_of(game.ListEnemy, isInView) || LocalSoldier().HP <= 0) return;
  // Cleared first, so that the handover happens once.
  checkEnd = false;
  thangMay->ActiveStopKorrin(false);
  TakeControls();
  game.StateManager->SetPreview();
  LocalSoldier()._PlayerSpine->ResetAnimTarget();
  LocalSoldier().isAutoRun = true;
  // Infinity less a frame's time is still infinity, so the countdown never reaches 0 again.
  timeReloadBomb = _coolDownBomb = std::numeric_limits<float>::infinity();  // a boss may follow
  if (const Ref<PreGameOver>& end = PreGameOver::Instance())
    LevelCamera().SetBoundaries(
        {.right = end->object().Child(1)->position().x + LevelCamera().Size().sizeX});
}

void Map4_3::Warn() {
  SpriteRenderer& bar = *thanhChan.at(stepId - 1);
  // The bar swings between white, where pale is 1, and red, where it is 0.
  const float pale = 1 - PingPong(LevelTime() * kBarBlinks, 1);
  bar.color = {1, pale, pale, 1};
  // Once the time is used up EachFrame stops calling this, so the steps below run once for each
  // bar.
  if ((_timeWarning -= FrameTime()) > 0) return;
  bar.object().Switch(false);
  colThanhChan.at(stepId - 1)->Switch(false);
  RunThangMay();
}

void Map4_3::WhenSwitchedOff() {
  // Undoes what Begin set on the camera, which may already be gone by now.
  if (GameMode::Instance().modePlay == GameMode::Endless && CameraController::Instance())
    LevelCamera().isVerticalDown = false;
}

}  // namespace game
