/*
 * Helpers without state of their own that show a boss's death blasts and rage, turn it, move it
 * sideways and keep its marks level.
 */
#include "bosses/frame/Stagecraft.h"

#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/motion/Smoothing.h"
#include "engine/skeleton/Skeleton.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"

namespace game::stagecraft {

// The list is taken by value because the routine goes on after its caller has returned.
Routine ShowBlasts(std::vector<DeathBlast> blasts) {
  for (const DeathBlast& blast : blasts) {
    if (blast.shake) LevelCamera().Shake(*blast.shake);
    Game().fxManager->ShowFxNoSpine01(0, blast.at->position() + blast.offset,
                                      {blast.scale, blast.scale});
    // A wait of 0 sets off the next blast in the same frame.
    if (blast.wait > 0) co_await Seconds(blast.wait);
  }
}

void ShowRage(Skeleton& skeleton) {
  constexpr int kRageTrack = 2;
  // A clip already on the track is kept, so this may be called again and again.
  if (!skeleton.Entry(kRageTrack)) skeleton.Play(kRageTrack, "rage", /*isLooping=*/true);
}

void Face(Skeleton& skeleton, bool looksRight) {
  skeleton.flipX = !looksRight;
  skeleton.object().Child("Front")->SetLocalScale({looksRight ? 1.0f : -1.0f, 1});
}

bool StepToward(SceneObject& object, float x, float step) {
  const Vec2 place = object.position();
  const float next = MovedToward(place.x, x, step);
  object.SetPosition({next, place.y});
  return next == x;
}

void Pin(SceneObject& mark, Vec2 place) {
  mark.SetPosition(place);
  // Clears the rotation in the world, not the local one, so a tilted carrier does not tilt the
  // mark.
  mark.SetRotation(0);
}

}  // namespace game::stagecraft
