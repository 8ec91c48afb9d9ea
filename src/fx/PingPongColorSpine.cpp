/*
 * Tints a skeleton anew each frame until the time is up, in a routine that outlives the call. The
 * colour follows LevelTime, so skeletons that flash together keep in step.
 */
#include "fx/PingPongColorSpine.h"

namespace game {
namespace {

constexpr float kFlashSpeed = 10;  // half flashes a second

// Who turns invisible meanwhile stays so.
void Tint(Skeleton& skeleton, Color color) { skeleton.color = color.WithAlpha(skeleton.color.a); }

}  // namespace

void PingPongColorSpine::PingPongColor(const Ref<Skeleton>& skeleton, float time) {
  PingPongColor(skeleton, time, color0, color1);
}

void PingPongColorSpine::PingPongColor(const Ref<Skeleton>& skeleton, float time, Color colorStart,
                                       Color colorEnd) {
  StartRoutine(StartPingPongColor(skeleton, time, colorStart, colorEnd));
}

Routine PingPongColorSpine::StartPingPongColor(Ref<Skeleton> skeleton, float time, Color colorStart,
                                               Color colorEnd) {
  // Each pass takes off one kPhysicsStep. The skeleton is tested again after every wait, as it may
  // be gone by then.
  for (; time > 0 && skeleton; time -= kPhysicsStep) {
    Tint(*skeleton, Lerp(colorStart, colorEnd, PingPong(LevelTime() * kFlashSpeed, 1)));
    co_await NextFrame();
  }
  if (skeleton) Tint(*skeleton, {});
}

}  // namespace game
