/*
 * Starts its waves once per run; Complete clears isInit, so OnInit can start them again.
 */
#include "enemies/waves/AutoSpawnAuto.h"

namespace game::SpawnEnemy {

void AutoSpawnAuto::OnInit() {
  if (std::exchange(isInit, true)) return;
  OnStarted();
  Prepare();
  StartWaves();
}

void AutoSpawnAuto::Complete() {
  isInit = false;
  OnCompleted();
}

}  // namespace game::SpawnEnemy
