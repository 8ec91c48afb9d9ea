#pragma once

namespace game {

class Arguments;

// Lets the scripted player play a level without a window, and tells how it went.
bool PlayLevel(Arguments& arguments);

}  // namespace game
