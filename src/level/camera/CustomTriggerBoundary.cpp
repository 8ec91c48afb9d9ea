/*
 * Moves the level's own view boundaries towards new values when the player enters the zone. Each
 * chosen side gets a routine of its own, so the sides travel independently. The routine steps once
 * a frame and passes its value to the camera, which takes it as the level's boundary.
 */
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
#include "level/camera/CameraController.h"

namespace game {

void CustomTriggerBoundary::TriggerEntered(Collider& other) {
  if (!IsKorrin(other)) return;
  // With useMid, a zone at x 50 and a right of 12 put the boundary at 62; without it, the boundary
  // is at 12.
  const Vec2 origin = useMid ? object().position() : Vec2{};
  if (useTop) StartRoutine(ChangeBoundaryTop(origin.y + top));
  if (useBottom) StartRoutine(ChangeBoundaryBottom(origin.y + bottom));
  if (useLeft) StartRoutine(ChangeBoundaryLeft(origin.x + left));
  if (useRight) StartRoutine(ChangeBoundaryRight(origin.x + right));
  OnTriggerEvent();
}

Routine CustomTriggerBoundary::ChangeBoundaryTop(float to) {
  return ChangeBoundary(&NumericBoundaries::TopBoundary, &ViewSides::top, to);
}

Routine CustomTriggerBoundary::ChangeBoundaryBottom(float to) {
  return ChangeBoundary(&NumericBoundaries::BottomBoundary, &ViewSides::bottom, to);
}

Routine CustomTriggerBoundary::ChangeBoundaryLeft(float to) {
  return ChangeBoundary(&NumericBoundaries::LeftBoundary, &ViewSides::left, to);
}

Routine CustomTriggerBoundary::ChangeBoundaryRight(float to) {
  return ChangeBoundary(&NumericBoundaries::RightBoundary, &ViewSides::right, to);
}

// Whoever else moves the boundary meanwhile has the last word.
Routine CustomTriggerBoundary::ChangeBoundary(float NumericBoundaries::*boundary,
                                              std::optional<float> ViewSides::*side, float target) {
  constexpr float kSmoothTime = 0.3f;  // s
  constexpr float kThere = 0.01f;      // units
  const float& now = LevelCamera().rig->boundaries().*boundary;
  float velocity = 0;
  // Compares with the rig's value after each wait: any value but the one written last ends the
  // routine short of its target.
  for (float place = now; place == now && place != target;) {
    place = Smoothed(place, target, velocity, kSmoothTime);
    // Smoothing by itself just creeps nearer; the snap makes place equal target exactly, which
    // ends the loop.
    if (std::abs(place - target) <= kThere) place = target;
    // The other sides stay empty, so this routine gives no value for them.
    ViewSides sides;
    sides.*side = place;
    LevelCamera().SetBoundaries(sides);
    co_await NextFrame();
  }
}

}  // namespace game
