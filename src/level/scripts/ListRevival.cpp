/*
 * Replaces the game's list of places for a revival with those of this level, once the game is
 * running.
 */
#include "level/scripts/ListRevival.h"

#include <algorithm>

#include "gameplay/GameState.h"

namespace game {

void ListRevival::AtStart() { StartRoutine(TellWhenRunning()); }

Routine ListRevival::TellWhenRunning() {
  co_await Until(IsGameRunning);
  std::vector<Ref<SceneObject>>& known = Game().listRevival;
  known.clear();
  // Empty references are left out, so whoever reads the list gets only places that were set.
  std::copy_if(ListObject.begin(), ListObject.end(), std::back_inserter(known),
               [](const Ref<SceneObject>& place) { return static_cast<bool>(place); });
}

}  // namespace game
