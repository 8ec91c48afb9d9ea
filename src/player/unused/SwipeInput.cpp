/*
 * Measures a touch from where it began and reports a direction once it is long and straight
 * enough; lifting the finger resets the result.
 */
#include "player/unused/SwipeInput.h"

#include "engine/World.h"

namespace game {

void SwipeInput::EachFrame() {
  for (const Touch& touch : world().input.touches()) {
    switch (touch.phase) {
      case Touch::Phase::Began:
        initialTouch_ = touch.position;
        break;
      case Touch::Phase::Moved:
        Judge(touch.position - initialTouch_);
        break;
      case Touch::Phase::Held:
        break;
      case Touch::Phase::Ended:
        swiping = false;
        direction = SwipeDirection::None;
        break;
    }
  }
}

void SwipeInput::Judge(Vec2 way) {
  const Vec2 length{std::abs(way.x), std::abs(way.y)};
  // Both lengths are added: at the default 20, a way of (15, 4) is too short, while (18, 4) counts
  // and, straying by only 4, means Right.
  if (length.x + length.y <= minSwipeDistance) return;
  const bool isAcross = length.x > length.y;
  swiping = (isAcross ? length.y : length.x) <= errorRange;
  if (!swiping) return;
  using enum SwipeDirection;
  direction = isAcross ? (way.x > 0 ? Right : Left) : (way.y > 0 ? Up : Down);
}

}  // namespace game
