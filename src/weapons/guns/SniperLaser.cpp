/*
 * Stretches the sight line to what its ray meets.
 */
#include "weapons/guns/SniperLaser.h"

#include "engine/draw/LineRenderer.h"
#include "engine/physics/Physics.h"

namespace game {

void SniperLaser::AfterUpdates() {
  constexpr float kReach = 1000;  // units
  Physics& physics = world().Get<Physics>();
  // Without a hit the line keeps the length it had before.
  if (const auto hit =
          physics.CastRay(object().position(), object().right(), kReach, maskLaserSniper))
    lineRenderer->points.at(1) = {hit->distance, 0};
}

}  // namespace game
