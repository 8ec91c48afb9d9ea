#pragma once

#include <memory>

#include "core/InScene.h"
#include "core/data/LevelData.h"
#include "engine/Component.h"

namespace game {

class EnemyHelicopter;

// Owns every enemy made at run time: it hands them out of their pools, steps and pauses them, and
// spawns those of the level's description.
class EnemyManager : public Component, public InScene<EnemyManager> {
 public:
  bool IsInit = false;
  Ref<EnemyHelicopter> enemy_helicopter;  // opens some levels

  void OnInit();
  void OnUpdate(float deltaTime);
  void OnPause();
  void OnResume();
  void OnClearEnemy();
};

}  // namespace game
