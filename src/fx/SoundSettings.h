#pragma once

namespace game {

// What the player has chosen; everything is on until his settings are loaded.
bool IsSoundOn();
bool IsMusicOn();

}  // namespace game
