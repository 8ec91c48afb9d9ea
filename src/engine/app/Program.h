#pragma once

#include <functional>
#include <span>
#include <string>

#include "engine/app/Options.h"

namespace engine {

// Whether the game goes on while the player is in another window. Else it is paused there.
inline std::function<bool()> goesOnUnfocused = [] { return false; };

// The program around a world: plays the game's content in a window, or headless as fast as it can,
// as the command line asks. Takes and returns what `main` does; `more` are the game's own options.
int RunProgram(const std::string& title, int argumentCount, const char* const* arguments,
               std::span<const Option> more = {});

}  // namespace engine
