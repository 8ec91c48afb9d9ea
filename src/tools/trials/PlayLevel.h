#pragma once

#include <string>

#include "core/Game.h"

namespace game {

class Arguments;
class Playthrough;
struct Shots;

// Lets the scripted player play a level without a window, and tells how it went. Of several levels
// or seeds he tells in a table.
bool PlayLevel(Arguments& arguments);

// Plays what has been started to its end.
bool PlayAndTell(Playthrough& game, const std::string& title, const Shots& shots);

}  // namespace game
