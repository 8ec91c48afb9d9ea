#include "enemies/roster/turrets/Turret.h"

#include "enemies/ETypeEnemy.h"
#include "gameplay/GameState.h"

namespace game {

// One that was only out of the camera's reach comes back as it was.
void Turret::EachFrame() {
  if (State == DIE || !IsGameRunning()) return;
  if (!cacheEnemy) SetUp();
  isInit = true;
  OnUpdate(FrameTime());
}

void Turret::TakeHealth(float hp) {
  InitPlaced(hp);
  ID = static_cast<int>(ETypeEnemy::USUNG);
}

}  // namespace game
