/*
 * Moves the transport plane rightwards in three stages: in until it is over a fit place, a short
 * hover, and out of the view. CallSupport resets the stage, so one plane can be called again after
 * it has left.
 */
#include "player/unused/CallManSupport.h"

#include "level/InLevel.h"

namespace game {
namespace {

constexpr Vec2 kEntry{-12.6f, 1};  // units from the middle of the view
constexpr float kEarliestStop = -2;
constexpr float kExit = 8;
constexpr float kComingSpeed = 4;  // units/s
constexpr float kLeavingSpeed = 5;
constexpr float kHoverTime = 1;     // s
constexpr float kLookDepth = 1000;  // units

}  // namespace

void CallManSupport::CallSupport() {
  // A call during a flight must not throw the plane back to its entry.
  if (isStart) return;
  timedelay = 0;
  isCreateManSupporter = false;
  AppearAt(kEntry);
}

void CallManSupport::Fly(float deltaTime) {
  if (!isCreateManSupporter) {
    object().SetPosition(object().position() + Vec2{kComingSpeed * deltaTime, 0});
    // Both must hold at once: above a gap it flies on beyond -2 until there is ground under the
    // door.
    isCreateManSupporter = FromMiddleOfView().x >= kEarliestStop && IsAboveGround();
  } else if (timedelay < kHoverTime) {
    timedelay += deltaTime;
  } else {
    object().SetPosition(object().position() + Vec2{kLeavingSpeed * deltaTime, 0});
    if (FromMiddleOfView().x > kExit) Leave();
  }
}

bool CallManSupport::IsAboveGround() const {
  return GroundBelow(posKorrin->position(), kLookDepth, layerGround).has_value();
}

}  // namespace game
