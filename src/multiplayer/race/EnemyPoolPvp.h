#pragma once

#include <vector>

#include "core/SceneSingleton.h"
#include "enemies/waves/Enemy.h"

namespace game {

// The markers of a race's waves. One that is switched off is free.
class EnemyPoolPvp : public SceneSingleton<EnemyPoolPvp> {
 public:
  std::vector<Ref<SpawnEnemy::Enemy>> ListEnemy;

  SpawnEnemy::Enemy& CreateEnemy();
  void DestroyEnemy();  // frees all
};

}  // namespace game
