/*
 * Builds the waves of the zone on its object and, if that has a trigger, enters it with the
 * EnemyManager and sets its view limits.
 */
#include "level/layout/WaveFight.h"

#include "enemies/EnemyManager.h"
#include "enemies/waves/AutoSpawnEnemies.h"
#include "engine/Log.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"

namespace game {
namespace {

constexpr float kDropZone = 7.5f;  // units above the fight from which parachutes come

}  // namespace

void WaveFight::AtStart() {
  auto& zone = *object().Find<SpawnEnemy::AutoSpawnEnemies>();
  BuildWaves(zone, object(), waves, level);
  if (waves.empty()) Log::Error(object().Path(), " has no waves");
  if (!zone.basetrigger) return;
  EnemyManager::Instance()->Spawns.push_back(zone);
  const Vec2 middle = object().position();
  // Around x = 100 a width of 14 holds the view from 93 to 107.
  zone.view = {
      .left = middle.x - width / 2, .right = middle.x + width / 2, .top = middle.y + kDropZone};
}

}  // namespace game
