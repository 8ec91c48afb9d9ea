/*
 * Sets the body's alpha from the time left in its clip: 0.1 s of 0.2 gives 0.5.
 */
#include "enemies/FadeAway.h"

#include "engine/skeleton/Skeleton.h"

namespace game {

void FadeAway(Skeleton& dead) {
  constexpr float kTime = 0.2f;  // s
  if (const Ref<TrackEntry> fall = dead.Entry(0))
    dead.color.a = Clamp01((fall->clip().seconds - fall->time()) / kTime);
}

}  // namespace game
