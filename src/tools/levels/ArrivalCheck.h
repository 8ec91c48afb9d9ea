#pragma once

#include <string>
#include <vector>

#include "core/Game.h"

namespace game {

// Plays on from the start of the level, with somebody who stands still where he lands and behind
// each gate, and names what hurts him there before he can act.
std::vector<std::string> CheckArrivals();

}  // namespace game
