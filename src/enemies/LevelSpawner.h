#pragma once

#include "core/Game.h"
#include "engine/Math.h"

namespace game {

class EnemyManager;

// Spawns the enemies of the level's description, checkpoint by checkpoint, as the player comes
// near. A checkpoint whose enemies are all gone opens the next one.
class LevelSpawner {
 public:
  explicit LevelSpawner(EnemyManager& enemies) : enemies_(enemies) {}
  void OnUpdate(float deltaTime);
  static void CountOff(int checkPoint);

 private:
  void CheckStuck(float deltaTime);
  void ClearCheckpoint();
  void CreateEnemyWithFileJson(Vec2 reference);
  void Spawn(int checkPoint, Vec2 reference);
  void CheckLetGo(float deltaTime);

  EnemyManager& enemies_;
  float timeCheckStuck_ = 0;  // s without anybody to fight
  float coolDownLetGo_ = 0;   // s until the next hint to go on
};

}  // namespace game
