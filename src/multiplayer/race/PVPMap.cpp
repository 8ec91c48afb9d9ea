/*
 * Runs the waves of a map one after the other, and then its boss. Init starts the wave it is
 * given; when a wave reports its end, NextTurn either starts the following one or announces the
 * cleared map and turns to the boss. OnUpdate drives the current wave alone, while rows of bombs
 * fall in a routine of their own.
 */
#include "multiplayer/race/PVPMap.h"

#include "bosses/BossKinds.h"
#include "bosses/BossManager.h"
#include "engine/data/SceneFiles.h"
#include "fx/FxManager.h"
#include "gameplay/GameState.h"
#include "gameplay/HUDManager.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "multiplayer/lobby/PvP_LocalPlayer.h"
#include "multiplayer/race/AutoSpawnPvp.h"
#include "player/story/PlayerManagerStory.h"
#include "weapons/projectiles/BombManager.h"

namespace game {
namespace {

constexpr float kBombDamage = 50;
constexpr float kBombDamageAWave = 5;
constexpr float kBombRadius = 1;    // units
constexpr float kGroundDepth = 15;  // units
constexpr float kWarningTime = 1;   // s

}  // namespace

void PVPMap::Init(size_t idTurn) {
  // Waves already listed are kept; the search below the map runs only while the list is empty.
  if (autoSpawnEnemy.empty()) autoSpawnEnemy = object().FindAllInChildren<AutoSpawnPvp>();
  this->idTurn = idTurn;
  RunTurn();
  isInit = true;
}

void PVPMap::RunTurn() {
  AutoSpawnPvp& wave = *autoSpawnEnemy.at(idTurn);
  wave.OnCompleted.Replace(this, [this] { NextTurn(); });
  wave.OnInit();
}

void PVPMap::NextTurn() {
  if (idTurn + 1 < autoSpawnEnemy.size()) {
    // Raised before OnNextTurn, so that its listeners already see the new index.
    ++idTurn;
    OnNextTurn();
    return RunTurn();
  }
  OnCompleteMap();
  CreateBoss();
}

void PVPMap::OnUpdate(float deltaTime) {
  // Until Init has run, the list may be empty and the index must not be used.
  if (isInit && autoSpawnEnemy[idTurn]->isInit) autoSpawnEnemy[idTurn]->OnUpdate(deltaTime);
}

// A map without a boss is through with its last wave.
void PVPMap::CreateBoss() const {
  const BossKind* kind = FindBossKind(boss);
  if (!kind) return PlayerManagerStory::Instance()->OnRunGameOver();
  BossManager& bosses = *Game().bossManager;
  bosses.Boss = CreateFromTemplate(Text("GameObject/", kind->name))->Find<BaseBoss>();
  bosses.Boss->object().SetPosition(tfCreateBoss->position());
  bosses.CreateBoss();
}

Routine PVPMap::DropBombs(int totalBomb) {
  const CameraController& camera = LevelCamera();
  const float left = camera.LeftCamera();
  // Each bomb gets a strip of its own and falls at random within it. With 4 bombs over 20 units a
  // strip is 5 wide, so slot 2 lands 10 to 15 units from the left edge.
  const float share = (camera.RightCamera() - left) / static_cast<float>(totalBomb);
  // Read once for all rows: at wave 4 every bomb does 50 + 5 * 4 = 70 damage.
  const auto wave = static_cast<float>(*PvP_LocalPlayer::Instance().EnemyTurn);
  // The game is checked before each row, so a row under way is finished but no further one starts.
  for (int row = 0; row < totalTurnBomb && IsGameRunning(); ++row) {
    for (int slot = 0; slot < totalBomb; ++slot)
      DropBomb(left + share * (slot + RandomReal(0, 1)), kBombDamage + kBombDamageAWave * wave);
    co_await Seconds(waitNextTurnBomb);
  }
}

void PVPMap::DropBomb(float x, float damage) const {
  // Where no ground is found, the warning appears at height 0.
  const Vec2 ground = GroundBelow({x, 0}, kGroundDepth, maskGround).value_or(Vec2{x, 0});
  Game().fxManager->ShowFxWarning(kWarningTime, ground, Fx_Warning::CameraLock::None,
                                  Fx_Warning::ANYWHERE, nullptr);
  Game().bombManager->CreateBombAirplane({x, LevelCamera().TopCamera()}, kBombRadius, damage,
                                         /*isAirBomb=*/false);
}

void PVPMap::WhenDestroyed() {
  // The boss is not part of the map and has to be removed with it, except when the whole world is
  // closing.
  if (world().isClosing()) return;
  if (const Ref<BaseBoss>& boss = Game().bossManager->Boss) boss->object().Destroy();
  Game().hudManager->HideLineBoss();
}

}  // namespace game
