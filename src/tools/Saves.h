#pragma once

#include "core/Game.h"
#include "engine/World.h"

namespace game {

// Saved games for trials and tests. They may be made before a scene is started.
void SetTutorialsDone(World& world, bool areDone);  // those of the menus
void MakeRich();                                    // in gold, gems, fragments and supplies
void WinLevels(int count, int stars = 3);           // the first ones, at the normal difficulty

}  // namespace game
