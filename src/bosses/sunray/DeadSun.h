#pragma once

#include "bosses/frame/Stagecraft.h"
#include "core/data/LayerInt.h"
#include "engine/SceneObject.h"
#include "level/InLevel.h"

namespace game {

// Both suns die by the same clip. This is the height from which it drops them on to the ground.
inline float HeightToDropFrom(const SceneObject& sun) {
  constexpr float kDrop = 2.2f;    // units, as in the clip "die"
  constexpr float kRadius = 1.3f;  // units, of the wheel without its rays
  constexpr float kDeepest = 20;   // units
  const auto ground = GroundBelow(sun.position(), kDeepest, LayerMask::Of(LayerInt::GROUND));
  if (!ground) return sun.position().y;
  return ground->y + (kDrop + kRadius) * std::abs(sun.localScale().y);
}

}  // namespace game
