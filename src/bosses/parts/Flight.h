#pragma once

#include "core/Game.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"

// What bosses share that fly about the arena.
namespace game::flight {

Rect Sky(float inset = 0);  // where they fly: the arena, without a rim of so many units
// The player's feet; while he is invisible, a guess that is anywhere across the arena.
Vec2 SeenPlayer();
void MoveToward(SceneObject& flier, Vec2 target, float distance);
bool ReachedToTarget(Vec2 current, Vec2 target);

}  // namespace game::flight
