#pragma once

#include <string>
#include <vector>

#include "core/Game.h"

namespace game {

// What the designer of a level forgot, one line for each. It builds the level in a world of its
// own.
std::vector<std::string> CheckLevel(const std::string& scene);

// The same for the level that has just been built, without what its files were told while it was.
std::vector<std::string> CheckBuiltLevel();

}  // namespace game
