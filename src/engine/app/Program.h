#pragma once

#include <span>
#include <string>

#include "engine/app/Options.h"

namespace engine {

// Else the game is paused while the player is in another window.
inline bool goesOnUnfocused = false;

// The program around a world: plays the game's content in a window, or headless as fast as it can,
// as the command line asks. Takes and returns what `main` does; `more` are the game's own options.
int RunProgram(const std::string& title, int argumentCount, const char* const* arguments,
               std::span<const Option> more = {});

}  // namespace engine
