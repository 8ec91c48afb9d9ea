/*
 * Switches its object off once, when the game is waiting for the boss and isReset is set.
 */
#include "gameplay/unused/UITimeCountdown.h"

#include "gameplay/GameState.h"

namespace game {

void UITimeCountdown::AfterUpdates() {
  if (!isReset || isDone || GameState() != EGamePlay::WAITING_BOSS) return;
  isDone = true;
  object().Switch(false);
}

}  // namespace game
