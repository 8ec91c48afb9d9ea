#pragma once

#include <string>

namespace game {

// Opens a page of ours outside the game. Where it has no address, or the device cannot open it, the
// player is told.
void OpenPage(const std::string& address);

}  // namespace game
