#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "core/Game.h"

namespace game {

class Playthrough;

// Plays each level with several seeds, and prints a line of figures for each: means over its seeds.
using StartOfFight =
    std::function<std::unique_ptr<Playthrough>(const std::string& scene, int seed)>;
bool PlayLevels(const std::vector<std::string>& scenes, int firstSeed, int seeds,
                const StartOfFight& start);

}  // namespace game
