#pragma once

#include "core/data/LevelData.h"

namespace game {

// The door by which every enemy that stands in a level grows with it, so that nobody who places one
// writes a number. One that is written holds as it stands.

// The row of this level in each table of strengths, unless the scene names one.
int StrengthRow(int named = kAsTheLevel);

// For who has no table: what his scene names, or else what he has in the first level, grown with
// this one. The difficulty's factor comes on top, as with all enemies.
float GrownHealth(float named, float inFirstLevel);
float GrownDamage(float named, float inFirstLevel);

}  // namespace game
