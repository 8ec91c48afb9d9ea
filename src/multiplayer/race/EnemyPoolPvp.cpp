/*
 * Hands out markers for enemies, taking the first that is switched off and making a new one only
 * when all are in use.
 */
#include "multiplayer/race/EnemyPoolPvp.h"

namespace game {

SpawnEnemy::Enemy& EnemyPoolPvp::CreateEnemy() {
  for (const Ref<SpawnEnemy::Enemy>& marker : ListEnemy) {
    if (marker->object().isSwitchedOn()) continue;
    marker->DropCoin = false;
    marker->object().Switch(true);
    return *marker;
  }
  return *ListEnemy.emplace_back(world().Create("Marker", object()).Add<SpawnEnemy::Enemy>());
}

void EnemyPoolPvp::DestroyEnemy() {
  for (const Ref<SpawnEnemy::Enemy>& marker : ListEnemy) marker->object().Switch(false);
}

}  // namespace game
