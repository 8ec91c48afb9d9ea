/*
 * Brings a level's enemies in as the player advances, and opens one checkpoint after another. Each
 * update goes over the records of the checkpoints that are unlocked and not yet cleared, and
 * creates those that have come into range. A checkpoint is cleared when its count of enemies is
 * used up, by CountOff or by CheckStuck, and that unlocks the next. Once the view is empty and can
 * go on, a GO_GO event points the way.
 */
#include "enemies/LevelSpawner.h"

#include <algorithm>
#include <cmath>

#include "bosses/BossManager.h"
#include "core/EventDispatcher.h"
#include "core/data/DataLoader.h"
#include "core/data/LevelZone.h"
#include "enemies/Arrival.h"
#include "enemies/EnemyManager.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameState.h"
#include "gameplay/GoGoController.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr float kStuckTime = 3;       // s after which a checkpoint counts as cleared
constexpr float kQuietTime = 2;       // s between two looks whether the way is free
constexpr float kLeastRangeX = 6.4f;  // units
constexpr float kBeyondX = 4;         // units beyond the view at which enemies appear
constexpr float kBeyondY = 2.5f;
constexpr float kDropRange = 6;  // units before him at which one who drops sets out
constexpr float kAboveView = 1;
constexpr float kRoomX = 2;  // units that the view must be able to go on
constexpr float kRoomY = 4;
constexpr float kCheckpointSpeed = 15;

// Along the way that the level scrolls; 0 for a level that does not.
float Along(Vec2 v) {
  switch (LevelCamera().orientaltion) {
    case CameraController::HORIZONTAL:
      return v.x;
    case CameraController::VERTICAL:
      return v.y;
    case CameraController::NONE:
      break;
  }
  return 0;
}

float SpawnRange() {
  const CameraController& camera = LevelCamera();
  return camera.orientaltion == CameraController::HORIZONTAL
             ? std::max(camera.Size().sizeX + kBeyondX, kLeastRangeX)
             : camera.Size().sizeY + kBeyondY;
}

bool IsDue(const EnemyDataInfo& record, Vec2 reference) {
  const float ahead = record.pos_x - reference.x;
  if (record.pos_y == kFromBehind) return ahead <= 0;
  if (record.pos_y == kFromAbove) return std::abs(ahead) <= kDropRange;
  // In a level that does not scroll Along gives 0, so each record with a place of its own is due
  // at once.
  return std::abs(Along(Vec2{record.pos_x, record.pos_y} - reference)) <= SpawnRange();
}

// Replaces the marker in pos_y by a real place, so whoever needs to know how the enemy arrives
// must ask before this.
void PlaceBeyondView(EnemyDataInfo& record) {
  const CameraController& camera = LevelCamera();
  if (record.pos_y == kFromAbove) {
    record.pos_y = camera.Position().y + camera.Size().sizeY + kAboveView;
  } else {
    record.pos_x = camera.GetPosEnemyRandomLeft().x;
    record.pos_y = FloorAt(record.pos_x).value_or(0);
  }
}

bool IsAnyEnemyInView() {
  const auto& enemies = Game().ListEnemy;
  return std::any_of(enemies.begin(), enemies.end(),
                     [](const Ref<BaseEnemy>& enemy) { return enemy && enemy->isInCamera; });
}

bool CanViewGoOn() {
  const CameraController& camera = LevelCamera();
  const auto [sizeX, sizeY] = camera.Size();
  switch (camera.orientaltion) {
    case CameraController::HORIZONTAL:
      return !camera.StopMoveLeftBoundary() &&
             camera.RightCamera() > camera.Position().x + sizeX + kRoomX;
    case CameraController::VERTICAL:
      return !camera.isVerticalDown && camera.TopCamera() > camera.Position().y + sizeY + kRoomY;
    case CameraController::NONE:
      break;
  }
  return true;
}

// Before the game begins, the player is still in the plane.
Vec2 Reference() {
  const Vec2 player = LocalSoldier().GetPosition();
  const EGamePlay state = GameState();
  if (state != EGamePlay::NONE && state != EGamePlay::BEGIN) return player;
  return {LevelCamera().object().position().x, player.y};
}

// Null when the number names no checkpoint. The level must be loaded, which OnUpdate checks before
// it calls anything that comes here.
Points* CurrentCheckpoint() {
  const int number = Game().CheckPoint;
  auto& points = DataLoader::LevelDataCurrent->points;
  return number >= 0 && number < static_cast<int>(points.size()) ? &points[number] : nullptr;
}

}  // namespace

void LevelSpawner::CountOff(int checkPoint) {
  const std::shared_ptr<LevelData>& level = DataLoader::LevelDataCurrent;
  // The count can fall below zero when CheckStuck has emptied it and a leftover enemy is counted
  // off later; ClearCheckpoint takes that as cleared too.
  if (level && checkPoint < static_cast<int>(level->points.size()))
    --level->points[checkPoint].totalEnemy;
}

void LevelSpawner::OnUpdate(float deltaTime) {
  // A level without a description does not start; GameManager goes back to the menu.
  const std::shared_ptr<LevelData>& level = DataLoader::LevelDataCurrent;
  if (!level || !level->isReaded || !Game().player) return;
  // The order lets one update do it all: the stuck count is emptied, the checkpoint cleared, the
  // next one unlocked and its first enemies created.
  CheckStuck(deltaTime);
  ClearCheckpoint();
  CreateEnemyWithFileJson(Reference());
  CheckLetGo(deltaTime);
}

// The last enemies of a checkpoint may stand where the player cannot find them.
void LevelSpawner::CheckStuck(float deltaTime) {
  Points* current = CurrentCheckpoint();
  if (!current) return;
  const auto [sizeX, sizeY] = LevelCamera().Size();
  const Vec2 way =
      Vec2{current->checkpoint_pos_x, current->checkpoint_pos_y} - LocalSoldier().GetPosition();
  // Near means within two of the view's sizes along the way. Without scrolling both sides are 0,
  // so the timer does not run there.
  const bool isNear = std::abs(Along(way)) < 2 * Along({sizeX, sizeY});
  // One enemy in view, or walking off, starts the 3 seconds over.
  timeCheckStuck_ = isNear && !IsAnyEnemyInView() ? timeCheckStuck_ + deltaTime : 0;
  if (timeCheckStuck_ < kStuckTime) return;
  timeCheckStuck_ = 0;
  if (current->totalEnemy > 0)
    Log::Info("checkpoint ", Game().CheckPoint, " cleared without its last ", current->totalEnemy,
              " enemies");
  current->totalEnemy = 0;
}

void LevelSpawner::ClearCheckpoint() {
  Points* current = CurrentCheckpoint();
  // isGo makes this happen once for each checkpoint, and it also stops further spawning from it.
  if (!current || current->totalEnemy > 0 || current->isGo) return;
  current->isGo = true;
  if (current != &DataLoader::LevelDataCurrent->points.back()) current[1].isUnlocked = true;
}

void LevelSpawner::CreateEnemyWithFileJson(Vec2 reference) {
  GameManager& game = Game();
  const std::vector<Points>& points = DataLoader::LevelDataCurrent->points;
  for (int i = 0; i < static_cast<int>(points.size()); ++i) {
    if (!points[i].isUnlocked || points[i].isGo) continue;
    // The number only rises here, so the camera is told once of each new checkpoint.
    if (i > game.CheckPoint) {
      game.CheckPoint = i;
      LevelCamera().NewCheckpoint(true, kCheckpointSpeed);
    }
    Spawn(i, reference);
  }
}

void LevelSpawner::Spawn(int checkPoint, Vec2 reference) {
  const std::shared_ptr<LevelData>& level = DataLoader::LevelDataCurrent;
  for (EnemyDataInfo& record : level->points[checkPoint].enemyData.enemyDataInfo) {
    // NaN asks for the floor. It must be replaced before the tests below, since it is not finite
    // and the enemy would be taken for one that comes from beyond the view.
    if (std::isnan(record.pos_y)) record.pos_y = FloorAt(record.pos_x).value_or(0);
    if (record.created || !IsDue(record, reference)) continue;
    // Set before the enemy is made, so a record is used once even if no enemy comes of it.
    record.created = true;
    // Asked now, because PlaceBeyondView overwrites the marker.
    const bool drops = record.pos_y == kFromAbove;
    const bool isInView = std::isfinite(record.pos_y);
    if (!isInView) PlaceBeyondView(record);
    const Vec2 place{record.pos_x, record.pos_y};
    if (isInView) {
      CoverArrival(place);
    } else {
      WarnOfArrival(place);
    }
    // The pointer handed over shares ownership of the whole level but points at this record, so
    // the level lives as long as it is held. The list of records must not grow or shrink
    // meanwhile, or the pointer would dangle.
    const Ref<BaseEnemy> enemy =
        enemies_.CreateNewEnemy({level, &record}, /*isCreateWithJson=*/true);
    if (enemy && drops) enemy->SetParachuter(kDropGravity);
  }
}

void LevelSpawner::CheckLetGo(float deltaTime) {
  // Counts down and leaves while time remains; the update that reaches 0 goes on to look.
  if (coolDownLetGo_ > 0 && (coolDownLetGo_ -= deltaTime) > 0) return;
  if (IsAnyEnemyInView() || !CanViewGoOn()) {
    coolDownLetGo_ = kQuietTime;
    return;
  }
  const Ref<BossManager>& bosses = Game().bossManager;
  // Leaves the cool-down as it is, so the next update looks again and the sign can come soon after
  // the fight.
  if (bosses && bosses->IsFighting()) return;
  coolDownLetGo_ = enemies_.timeLetGo;
  const bool isHorizontal = LevelCamera().orientaltion == CameraController::HORIZONTAL;
  MyMessage message;
  message.IntValue = isHorizontal ? GoGoController::RIGHT : GoGoController::UP;
  EventDispatcher::PostEvent(EventID::GO_GO, message);
}

}  // namespace game
