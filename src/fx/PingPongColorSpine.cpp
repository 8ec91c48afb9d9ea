#include "fx/PingPongColorSpine.h"

namespace game {
namespace {

constexpr float kFlashSpeed = 10;  // half flashes a second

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
  for (; time > 0 && skeleton; time -= kPhysicsStep) {
    skeleton->color = Lerp(colorStart, colorEnd, PingPong(LevelTime() * kFlashSpeed, 1));
    co_await NextFrame();
  }
  if (skeleton) skeleton->color = {};
}

}  // namespace game
