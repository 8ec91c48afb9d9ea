#pragma once

#include "core/Game.h"

namespace game {

class Arguments;

// Lets `AutoCheckLevel` walk through the campaign and boss mode, ending every fight in one way.
bool WalkByItself(Arguments& arguments);

}  // namespace game
