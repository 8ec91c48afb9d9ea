/*
 * Adds up the distance walked in each frame, folds it to suit the path's loop and asks the path
 * for the place there.
 */
#include "engine/motion/SplineMover.h"

#include "engine/World.h"

namespace engine {

void SplineMover::Follow(Ref<SplinePath> next) {
  path = std::move(next);
  walked_ = 0;
  isPaused_ = hasFinished_ = false;
}

void SplineMover::EachFrame() {
  if (!isPlaying() || object().IsHeld()) return;
  walked_ += speed * FrameTime();
  const float length = std::max(path->length(), 0.001f);  // a single point has none
  float distance = std::min(walked_, length);
  if (path->loop == Loop::Repeat) distance = Repeat(walked_, length);
  if (path->loop == Loop::BackAndForth) distance = PingPong(walked_, length);

  object().SetPosition(path->PointAt(distance));
  // On a length of 10, 13 walked units give place 7, and 13 of a round of 20 is past the turn.
  const bool isOnWayBack = path->loop == Loop::BackAndForth && Repeat(walked_, 2 * length) > length;
  if (looksAlong)
    object().SetRotation(AngleOf(path->DirectionAt(distance)) + (isOnWayBack ? 180 : 0));
  if (path->loop != Loop::None || walked_ < length) return;
  // Set before the call, so that a callback may start another path with Follow.
  hasFinished_ = true;
  finished();
}

}  // namespace engine
