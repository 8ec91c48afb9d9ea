#pragma once

#include "core/Game.h"
#include "engine/Math.h"

namespace game {

constexpr float kDropGravity = 0.3f;  // of one who comes down on a rope or a parachute

// Who has been put into a ledge would sink out of it, and so he begins below.
void StepOutOfLedge(SceneObject& arrival);

// Marks the edge of the view beyond which an enemy has appeared.
void WarnOfArrival(Vec2 place);

}  // namespace game
