#pragma once

#include "engine/SceneObject.h"
#include "engine/World.h"

namespace game {

// Shrinks the window of a wide popup where the screen is narrow.
inline void FitWide(engine::SceneObject& table) {
  constexpr float kNarrow = 1.7f;  // width by height
  const engine::Vec2 screen = table.world().services.device->ScreenSize();
  const float scale = screen.x < kNarrow * screen.y ? 0.75f : 1;
  table.SetLocalScale({scale, scale});
}

}  // namespace game
