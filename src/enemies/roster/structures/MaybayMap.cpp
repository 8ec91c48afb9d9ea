/*
 * Tilts the plane and swaps it for its wreck while the blasts run alongside.
 */
#include "enemies/roster/structures/MaybayMap.h"

#include "engine/SceneObject.h"
#include "engine/motion/Tween.h"
#include "engine/physics/Collider.h"

namespace game {
namespace {

constexpr float kTilt = 15;        // degrees
constexpr float kTiltTime = 0.5f;  // s
constexpr int kBlasts = 5;
constexpr float kBlastSize = 2;

}  // namespace

Routine MaybayMap::StartEffect() {
  // Ends the flashing in AfterUpdates.
  isInit = false;
  Tween::Turn(*objMaybay1, kTilt, kTiltTime).Then([this] {
    objMaybay1->Switch(false);
    objMaybay2->Switch(true);
    polygon->Switch(false);
  });
  // The swap comes at 0.5 s, the last blast's wait ends at 2.5 s.
  co_await Blasts(kBlasts, kBlastSize);
}

}  // namespace game
