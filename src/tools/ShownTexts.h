#pragma once

#include <string>

#include "core/Game.h"
#include "engine/World.h"

namespace game {

// What is wrong with the texts on the screen, a line for each: cut off, with a gap that nobody
// filled, or in another language than that of the interface.
std::string FaultsOfTexts(World& world);

}  // namespace game
