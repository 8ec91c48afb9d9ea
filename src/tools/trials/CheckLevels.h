#pragma once

#include "core/Game.h"

namespace game {

class Arguments;

// Names what the designer of a level forgot; without a name, of every level.
bool CheckLevels(Arguments& arguments);

}  // namespace game
