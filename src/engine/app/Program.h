#pragma once

#include <string>

namespace engine {

// Else the game is paused while the player is in another window.
inline bool goesOnUnfocused = false;

// The program around a world: plays the game's content in a window, or headless as fast as it can,
// as the command line asks. Takes and returns what `main` does.
int RunProgram(const std::string& title, int argumentCount, const char* const* arguments);

}  // namespace engine
