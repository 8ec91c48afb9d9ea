#pragma once

#include "core/data/LevelData.h"

namespace game {

// The door by which all that stands in a level grows with it. What a template says holds in the
// first level; nobody who places something there writes a number.

// The row of this level in each table of strengths, unless the scene names one.
int StrengthRow(int named = kAsTheLevel);

// For what has no table. The difficulty's factor comes on top, as with all enemies.
float GrownHealth(float inFirstLevel);
float GrownDamage(float inFirstLevel);

}  // namespace game
