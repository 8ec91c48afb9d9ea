#pragma once

#include "core/Game.h"

namespace game {

class Arguments;

// Two minutes of random keys, in which he pays whenever he dies, and then the scripted player:
// wherever they left him, he must reach a result. Without a name, in every level. With "--unhurt"
// he cannot get out by dying either.
bool FumbleLevels(Arguments& arguments);

}  // namespace game
