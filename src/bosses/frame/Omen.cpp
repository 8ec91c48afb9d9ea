/*
 * Reckons an omen's times in level time, from the moment and the clip speed noted when it is
 * switched on.
 */
#include "bosses/frame/Omen.h"

#include "engine/World.h"
#include "engine/skeleton/Skeleton.h"

namespace game {

// The box around all four corners, so a turned omen yields a larger area than its square.
Rect Omen::Area() const {
  const Affine pose = object().pose();
  Rect area{pose.origin, pose.origin};
  for (const float x : {-0.5f, 0.5f})
    for (const float y : {-0.5f, 0.5f}) area = area.With(pose.Point({x, y}));
  return area;
}

// At haste 1.5, a clip time of 1.2 s is over 0.8 s after the showing; past that the result is
// negative.
float Omen::SecondsTo(float clipTime) const { return shownAt_ + clipTime / haste_ - LevelTime(); }

void Omen::WhenSwitchedOn() {
  shownAt_ = LevelTime();
  const Ref<Skeleton> skeleton = object().FindInParents<Skeleton>();
  // Slowed clips count as normal speed. This must be set before SecondsLeft is asked below.
  haste_ = skeleton ? std::max(skeleton->timeScale, 1.0f) : 1;
  Effect::WhenSwitchedOn();
  After(SecondsLeft(), [this] { object().Switch(false); });
}

}  // namespace game
