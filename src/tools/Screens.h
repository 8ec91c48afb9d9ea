/*
 * Offers three screen sizes to try, and a device that reports whichever size it was given.
 */
#pragma once

#include "core/Game.h"
#include "engine/Device.h"

namespace game {

inline constexpr Vec2 kScreens[] = {{1280, 720}, {2340, 1080}, {1024, 768}};  // pixels

struct SizedDevice : Device {
  explicit SizedDevice(Vec2 size) : size(size) {}
  Vec2 ScreenSize() const override { return size; }
  Vec2 size;
};

}  // namespace game
