#pragma once

#include "core/Game.h"
#include "engine/World.h"

namespace game {

struct ThisPlatform {
  // A long screen, whose ends may be rounded or notched: panels at the sides move inwards.
  static bool IsIphoneX() {
    const Vec2 screen = World::Current().services.device->ScreenSize();
    return screen.x >= 2.1f * screen.y;
  }
};

}  // namespace game
