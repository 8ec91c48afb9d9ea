/*
 * Measures a window in pixels and centres the game's area in it, limiting only the height.
 */
#include "engine/draw/GameArea.h"

#include <SDL_video.h>

#include <algorithm>
#include <cmath>

namespace engine {

Vec2 PixelsOf(SDL_Window& window) {
  int width = 0;
  int height = 0;
  SDL_GetWindowSizeInPixels(&window, &width, &height);
  return {static_cast<float>(width), static_cast<float>(height)};
}

Rect GameArea(SDL_Window& window) {
  constexpr float kNarrowest = 4.0f / 3;  // width by height
  const Vec2 all = PixelsOf(window);
  // At 900 by 1600 the height becomes 675 and `bar` is floor(925 / 2) = 462; the odd pixel goes
  // below.
  const float height = std::min(all.y, std::round(all.x / kNarrowest));
  const float bar = std::floor((all.y - height) / 2);
  return {{0, bar}, {all.x, bar + height}};
}

}  // namespace engine
