#pragma once

#include "engine/Math.h"

struct SDL_Window;

namespace engine {

Vec2 PixelsOf(SDL_Window& window);

// The part of a window that the game fills, in pixels from the top left corner. Where the window is
// narrower than a tablet held across, bars stay free above and below.
Rect GameArea(SDL_Window& window);

}  // namespace engine
