#pragma once

#include "core/Game.h"
#include "engine/World.h"

namespace game {

struct ThisPlatform {
  // 0 on a screen of 4:3, 1 on one of 16:9, and more on longer ones.
  static float Length() {
    const Vec2 screen = World::Current().services.device->ScreenSize();
    return (screen.x / screen.y - 1.333f) / 0.444f;
  }
  static float Length01() { return Clamp01(Length()); }

  // A long screen, whose ends may be rounded or notched: panels at the sides move inwards.
  static bool IsIphoneX() {
    const Vec2 screen = World::Current().services.device->ScreenSize();
    return screen.x >= 2.1f * screen.y;
  }
};

}  // namespace game
