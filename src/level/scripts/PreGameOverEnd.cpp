/*
 * Ends the run once, when the player, running by himself, has passed the line this object marks.
 */
#include "level/scripts/PreGameOverEnd.h"

#include "level/InLevel.h"
#include "level/scripts/PreGameOver.h"

namespace game {

void PreGameOverEnd::EachFrame() {
  PreGameOver& end = *PreGameOver::Instance();
  if (isOnEnd || !end.IsRunning() || !IsBeyond(object())) return;
  isOnEnd = true;
  object().Switch(false);
  end.OnEnded();
}

}  // namespace game
