/*
 * Sets up a session on a made-up level with a single checkpoint, where enemies appear on request
 * and fights last a limited time. The constructor puts the level data in place before the scene
 * starts, waits until the game is running, and then clears the ground. Spawn brings in an enemy,
 * Fight lets the game run while it heals the soldier and adds up damageTaken, and Clear restores
 * the starting position for the next trial.
 */
#include "tools/ProvingGround.h"

#include <algorithm>
#include <stdexcept>

#include "core/data/DataLoader.h"
#include "enemies/EnemyManager.h"
#include "engine/data/SceneFiles.h"
#include "engine/ui/Canvas.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/PlayerData.h"
#include "player/PlayerMain.h"
#include "weapons/projectiles/Projectile.h"

namespace game {
namespace {

using enum ETypeEnemy;

constexpr ETypeEnemy kFliers[] = {
    AIRPLANE_BOMB, BEE, ENEMY_350, ENEMY_FLYMAN, HELICOPTER, MINI_SHIP, SPACE_SHIP, UAV,
};
constexpr std::string_view kPlacedAloft[] = {"EnemyHelicopter", "SungTreoTuong", "VeTinh"};
constexpr float kFlyingHeight = 3.5f;  // units above the floor
constexpr int kEndless = 100000;       // enemies: the checkpoint is never cleared
constexpr float kSettleTime = 1;       // s for the view to come to rest

std::shared_ptr<LevelData> EmptyLevel() {
  auto level = std::make_shared<LevelData>();
  level->isReaded = true;
  level->points = {{.checkpoint_pos_x = 100, .isUnlocked = true, .totalEnemy = kEndless}};
  return level;
}

// The boundaries reach one view width to each side of zero. Fight repeats this at each check, so
// that a change the game makes in between does not last.
void HoldView() {
  CameraController& camera = LevelCamera();
  camera.isMapEnded = true;
  camera.SetBoundaries({.left = -camera.Size().sizeX, .right = camera.Size().sizeX});
}

}  // namespace

ProvingGround::ProvingGround(const Setup& setup) : Session(setup) {
  DataLoader::LevelDataCurrent = EmptyLevel();
  Start("ProvingGround");
  if (!WaitUntil(IsGameRunning)) throw std::runtime_error("the soldier does not land");
  Clear();
  Fight(kSettleTime);
}

PlayerMain& ProvingGround::soldier() { return LocalSoldier(); }

int ProvingGround::EnemiesLeft() { return DataLoader::LevelDataCurrent->points[0].totalEnemy; }

bool ProvingGround::Flies(const EnemyKind& kind) {
  return std::ranges::find(kFliers, kind.type) != std::end(kFliers) ||
         std::ranges::count(kPlacedAloft, kind.name) > 0;
}

BaseEnemy& ProvingGround::Spawn(const EnemyKind& kind, float x, bool moves) {
  if (kind.account == EnemyKind::Placed) {
    if (kind.name == "VeTinh" && moves) x = kStand.x - 2;  // its patrol must pass over him
    SceneObject& placed = Place(kind.path, x);
    // Place has put it on the floor, so a flier is lifted to -1.9 + 3.5 = 1.6, and that before a
    // helicopter is initialised.
    if (Flies(kind)) placed.SetPosition({x, kFloor + kFlyingHeight});
    if (const Ref<EnemyHelicopter> helicopter = placed.Find<EnemyHelicopter>()) helicopter->Init();
    return *placed.FindInChildren<BaseEnemy>();
  }
  const auto record = std::make_shared<EnemyDataInfo>(
      EnemyDataInfo{.type = static_cast<int>(kind.type),
                    .ismove = moves,
                    .pos_x = x,
                    .pos_y = Flies(kind) ? kFloor + kFlyingHeight : kFloor});
  // Enemies of the same kind may be there already, so the new one is recognised by its absence
  // from this list.
  const auto before = world().FindAll<BaseEnemy>();
  EnemyManager::Instance()->CreateNewEnemy(record, /*isCreateWithJson=*/true);
  // Not every kind is handed back.
  for (const Ref<BaseEnemy>& enemy : world().FindAll<BaseEnemy>())
    if (enemy->type().name == kind.name && std::ranges::find(before, enemy) == before.end())
      return *enemy;
  throw std::runtime_error(Text("no ", kind.name, " has appeared"));
}

SceneObject& ProvingGround::Place(std::string_view path, float x) {
  SceneObject& placed = *placed_.emplace_back(CreateFromTemplate(path));
  placed.SetPosition({x, kFloor});
  return placed;
}

bool ProvingGround::Fight(float seconds, const std::function<bool()>& isOver) {
  return WaitUntil(
      [&] {
        HoldView();
        const float full = soldier()._PlayerData->HPMax();
        // Damage is counted and healed before isOver is asked, which FightUntilHurt relies on to
        // see a wound in the same check. With a maximum of 100 and 85 left, damageTaken grows by
        // 15 and HP is 100 again.
        damageTaken += full - std::exchange(soldier().HP, full);
        return isOver();
      },
      seconds);
}

bool ProvingGround::FightUntilHurt(float seconds) {
  return Fight(seconds, [this, before = damageTaken] { return damageTaken > before; });
}

void ProvingGround::ShootWithoutControls(const std::filesystem::path& file) {
  // The canvases stay switched off after the shot.
  for (const Ref<Canvas>& canvas : world().FindAll<Canvas>()) canvas->object().Switch(false);
  Shoot(file);
}

void ProvingGround::Clear() {
  EnemyManager::Instance()->OnClearEnemy();
  // The list is emptied in the same step, so that it keeps no destroyed objects. Entries whose
  // object is already gone are skipped.
  for (const Ref<SceneObject>& placed : std::exchange(placed_, {}))
    if (placed) placed->Destroy();
  for (const Ref<Projectile>& shot : world().FindAll<Projectile>()) shot->object().Switch(false);
  soldier().object().SetPosition(kStand);
  // This short fight counts and heals wounds that are still open, so that they do not weigh on the
  // next trial.
  Fight(kFrameTime);
}

}  // namespace game
