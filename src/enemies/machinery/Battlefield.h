#pragma once

#include "core/Game.h"
#include "enemies/ETypeEnemy.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "engine/SceneObject.h"

namespace game {

class BaseEnemy;
class BaseEnemy2;

// What machines ask of the fight around them, and do to it.
namespace battlefield {

// Of a boss's arena, to which his helpers keep, and elsewhere of the view.
Vec2 ArenaCenter();
Vec2 HalfArena();
Vec2 AboveGround(Vec2 place);  // raised, where a hill would swallow a flier

Vec2 PlayerPosition();  // his feet
const Ref<SceneObject>& PlayerAimPoint();
inline Vec2 PlayerOrigin() { return PlayerAimPoint()->position(); }
bool IsPlayerUnseen();

// Whether the player's side aims at it.
void SetListed(BaseEnemy& enemy, bool isListed);
// For one who stands in the scene: the checkpoint stays shut until he is counted off.
void HoldCheckpoint(BaseEnemy& enemy);
// A soldier who walks, brought by a machine. No checkpoint counts him. Vision is in units.
Ref<BaseEnemy2> Deploy(ETypeEnemy kind, Vec2 place, float leastVision, float mostVision);

}  // namespace battlefield

}  // namespace game
