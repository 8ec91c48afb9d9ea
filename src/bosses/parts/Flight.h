#pragma once

#include "core/Game.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"

// What bosses share that fly about the view.
namespace game::flight {

Rect View(float inset = 0);  // units
// The player's feet; while he is invisible, a guess that is anywhere across the view.
Vec2 SeenPlayer();
void MoveToward(SceneObject& flier, Vec2 target, float distance);
bool ReachedToTarget(Vec2 current, Vec2 target);

}  // namespace game::flight
