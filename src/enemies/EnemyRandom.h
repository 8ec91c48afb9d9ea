#pragma once

#include <vector>

#include "core/Game.h"
#include "enemies/ETypeEnemy.h"
#include "engine/Math.h"

namespace game {

class BaseEnemy;

// Pressure that no level's description holds: knife soldiers who run in from the edges of the view,
// and others who drop in across its top. They count for no checkpoint.
class EnemyRandom {
 public:
  bool isInit = false;  // the level wants them
  bool run = false;     // a lift is under way
  int CountEnemy = 0;   // of its own that are still about
  // What lies below a drop. Nobody drops onto the second.
  std::vector<std::string> arrLayerMask{"Ground", "Obstacle2"};

  void OnUpdate(float deltaTime);
  void OnUpdateInBossMode(float deltaTime);
  void CreateEnemyKnife(Vec2 pos);
  void CreateEnemyParachute(Vec2 pos);

 private:
  void SendPair();
  void SendRunners();
  void SendDrop();
  bool CanLandBelow(Vec2 pos) const;
  BaseEnemy& Create(ETypeEnemy type, Vec2 pos, float leastVision, float mostVision);

  float TimeCreateEnemy = 0;  // s since the last ones came
};

}  // namespace game
