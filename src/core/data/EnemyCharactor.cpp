/*
 * Draws an enemy's sight at random between the two limits of its row.
 */
#include "core/data/EnemyCharactor.h"

#include "core/Game.h"
#include "engine/Random.h"

namespace game {

void Enemy::Vision() { CacheVision = RandomReal(Vision_Min, Vision_Max); }

}  // namespace game
