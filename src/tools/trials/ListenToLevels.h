#pragma once

#include "core/Game.h"

namespace game {

class Arguments;

// Records what is heard while the scripted player fights, and measures its balance. Of a single
// level or boss it lists every sound, too, and keeps the recording if a file is named.
bool ListenToLevels(Arguments& arguments);

}  // namespace game
