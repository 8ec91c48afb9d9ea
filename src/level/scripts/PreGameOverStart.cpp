#include "level/scripts/PreGameOverStart.h"

#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/scripts/PreGameOver.h"

namespace game {

// He may come in a cut-scene, out of a lift.
void PreGameOverStart::EachFrame() {
  const bool isOnHisWay = IsGameRunning() || GameState() == EGamePlay::PREVIEW;
  if (!isOnHisWay || !IsBeyond(object())) return;
  object().Switch(false);
  PreGameOver::Instance()->OnStarted();
}

}  // namespace game
