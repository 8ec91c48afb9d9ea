#pragma once

#include <string>
#include <vector>

#include "core/Game.h"

namespace game {

struct FightOptions;

// Plays each level with several seeds, and prints a line of figures for each: means over its seeds.
bool PlayLevels(const std::vector<std::string>& scenes, int seeds, const FightOptions& options);

}  // namespace game
