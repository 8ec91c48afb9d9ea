/*
 * Answers what machines ask about arena, ground and player, and changes the state that the fight
 * shares: the list of enemies, the checkpoint's count and the soldiers that machines bring.
 */
#include "enemies/machinery/Battlefield.h"

#include <algorithm>

#include "core/data/DataLoader.h"
#include "enemies/BaseEnemy2.h"
#include "enemies/EnemyManager.h"
#include "gameplay/GameManager.h"
#include "level/InLevel.h"
#include "level/camera/Arena.h"
#include "level/scenery/Terrain.h"
#include "player/PlayerMain.h"

namespace game::battlefield {

Vec2 ArenaCenter() { return Arena::Bounds().Center(); }

Vec2 HalfArena() { return Arena::Bounds().Size() / 2; }

Vec2 AboveGround(Vec2 place) {
  constexpr float kClearance = 0.8f;  // units
  // Where there is no ground, the fallback lies 0.8 below the place, so the height stays as it is.
  // Over ground at 2, a point at 2.3 rises to 2.8.
  const float ground = GroundAt(place.x).value_or(place.y - kClearance);
  return {place.x, std::max(place.y, ground + kClearance)};
}

Vec2 PlayerPosition() { return LocalSoldier().GetPosition(); }

const Ref<SceneObject>& PlayerAimPoint() { return LocalSoldier().tfOrigin; }

bool IsPlayerUnseen() { return LocalSoldier().isInVisible; }

// Repeating a call changes nothing: a listed enemy isn't added twice, and removing an absent one
// does nothing.
void SetListed(BaseEnemy& enemy, bool isListed) {
  auto& enemies = Game().ListEnemy;
  if (!isListed) {
    std::erase(enemies, &enemy);
  } else if (std::find(enemies.begin(), enemies.end(), &enemy) == enemies.end()) {
    enemies.push_back(enemy);
  }
}

void HoldCheckpoint(BaseEnemy& enemy) {
  const std::shared_ptr<LevelData>& level = DataLoader::LevelDataCurrent;
  enemy.CheckPoint = std::max(Game().CheckPoint, 0);
  // Without level data, or past its last checkpoint, nothing is counted and isCreateWithJson keeps
  // its value.
  if (!level || enemy.CheckPoint >= std::ssize(level->points)) return;
  ++level->points[enemy.CheckPoint].totalEnemy;
  enemy.isCreateWithJson = true;
}

Ref<BaseEnemy2> Deploy(ETypeEnemy kind, Vec2 place, float leastVision, float mostVision) {
  const auto record = std::make_shared<EnemyDataInfo>(EnemyDataInfo{
      .type = static_cast<int>(kind), .ismove = true, .pos_x = place.x, .pos_y = place.y});
  const Ref<BaseEnemy> soldier =
      EnemyManager::Instance()->CreateNewEnemy(record, /*isCreateWithJson=*/false);
  // The vision is written after creation, because only then is there a cacheEnemy to change.
  soldier->cacheEnemy->Vision_Min = leastVision;
  soldier->cacheEnemy->Vision_Max = mostVision;
  return soldier.As<BaseEnemy2>();
}

}  // namespace game::battlefield
