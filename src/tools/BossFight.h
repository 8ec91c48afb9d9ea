#pragma once

#include "bosses/BossKinds.h"
#include "core/Game.h"
#include "engine/Ref.h"
#include "gameplay/GameMode.h"

namespace game {

class BaseEnemy;
class BossFrame;

// Chooses a fight as the menus would, for a player with the power that they recommend. What is left
// to do is to start the kind's scene.
void PrepareBossFight(const BossKind& kind, GameMode::Mode mode = GameMode::NORMAL);

void ReachPower(int power);  // all of it goes into the first gun
// Upgrades the first soldier, who is no part of the power, to so many times his first health.
void ReachHealth(float factor);

bool IsBossPlaced();            // in the level that has begun
Ref<BossFrame> BossOfScene();   // absent until it has begun
Ref<BaseEnemy> FightingBoss();  // absent until he can be fought, a level's escort also out of view

}  // namespace game
