#include "level/camera/CustomTriggerBoundary.h"

#include <cmath>

#include "engine/Math.h"
#include "engine/Routine.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/camera/NumericBoundaries.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Collider.h"
#include "level/InLevel.h"

namespace game {

void CustomTriggerBoundary::TriggerEntered(Collider& other) {
  if (!IsKorrin(other)) return;
  const Vec2 origin = useMid ? object().position() : Vec2{};
  if (useTop) StartRoutine(ChangeBoundaryTop(origin.y + top));
  if (useBottom) StartRoutine(ChangeBoundaryBottom(origin.y + bottom));
  if (useLeft) StartRoutine(ChangeBoundaryLeft(origin.x + left));
  if (useRight) StartRoutine(ChangeBoundaryRight(origin.x + right));
  OnTriggerEvent();
}

Routine CustomTriggerBoundary::ChangeBoundaryTop(float to) {
  return ChangeBoundary(Boundaries().TopBoundary, to);
}

Routine CustomTriggerBoundary::ChangeBoundaryBottom(float to) {
  return ChangeBoundary(Boundaries().BottomBoundary, to);
}

Routine CustomTriggerBoundary::ChangeBoundaryLeft(float to) {
  return ChangeBoundary(Boundaries().LeftBoundary, to);
}

Routine CustomTriggerBoundary::ChangeBoundaryRight(float to) {
  return ChangeBoundary(Boundaries().RightBoundary, to);
}

Routine CustomTriggerBoundary::ChangeBoundary(float& boundary, float target) {
  constexpr float kSmoothTime = 0.3f;  // s
  constexpr float kThere = 0.01f;      // units
  constexpr float kLongest = 3;        // s: whoever else moves this boundary has the last word
  float velocity = 0;
  for (float time = 0; boundary != target && time < kLongest; time += FrameTime()) {
    boundary = Smoothed(boundary, target, velocity, kSmoothTime);
    if (std::abs(boundary - target) <= kThere) boundary = target;
    co_await NextFrame();
  }
}

}  // namespace game
