#pragma once

#include "core/Game.h"
#include "engine/Math.h"

namespace game {

class PlayerMain;

// Where a soldier comes back into play: at a revival point of the level, or where he last stood.
struct Recovery {
  static Vec2 AfterDeath(const PlayerMain& player);
  static Vec2 AfterFall(const PlayerMain& player);
};

}  // namespace game
