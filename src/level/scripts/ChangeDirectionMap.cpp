/*
 * Posts GO_GO with its direction as soon as the local soldier enters the zone.
 */
#include "level/scripts/ChangeDirectionMap.h"

#include "core/EventDispatcher.h"
#include "core/EventID.h"
#include "core/MyMessage.h"
#include "engine/Routine.h"
#include "engine/SceneObject.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "player/PlayerMain.h"

namespace game {

Routine ChangeDirectionMap::Watch() {
  // The soldier is looked up after this wait, and the zone has no target from here before that.
  co_await Until(IsGameRunning);
  triger->target = LocalSoldier().object();
  triger->entered.Add(this, [this] {
    MyMessage message;
    message.IntValue = direction;
    EventDispatcher::PostEvent(EventID::GO_GO, message);
  });
}

}  // namespace game
