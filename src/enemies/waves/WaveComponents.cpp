/*
 * Enters the four component classes of the enemy waves in the catalogue with one call, so that its
 * caller needs none of their headers.
 */
#include "enemies/waves/WaveComponents.h"

#include "enemies/waves/AutoSpawnAuto.h"
#include "enemies/waves/AutoSpawnEnemies.h"
#include "enemies/waves/Enemy.h"
#include "enemies/waves/Turn.h"
#include "engine/camera/CameraZone.h"
#include "engine/data/Catalogue.h"

namespace game {

void AddWaveComponents() {
  Catalogue::Add<SpawnEnemy::AutoSpawnAuto, SpawnEnemy::AutoSpawnEnemies, SpawnEnemy::Enemy,
                 SpawnEnemy::Turn>();
}

}  // namespace game
