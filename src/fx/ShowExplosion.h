#pragma once

#include "core/Game.h"
#include "engine/Math.h"

namespace game {

// One of the nine of `FxManager`, which shakes the view and is heard.
void ShowExplosion(int kind, Vec2 place, float scale = 1);

}  // namespace game
