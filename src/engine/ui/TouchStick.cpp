#include "engine/ui/TouchStick.h"

namespace engine {
namespace {

constexpr float kReach = 0.35f;  // of the size: how far the knob goes from the middle
constexpr float kDead = 0.15f;   // of that: a thumb at rest is never quite in the middle

}  // namespace

void TouchStick::Pressed(const Finger& finger) {
  if (finger_ >= 0) return;
  finger_ = finger.id;
  Held(finger);
}

void TouchStick::Held(const Finger& finger) {
  if (finger.id != finger_) return;
  const Vec2 way = object().pose().Inverse().Point(finger.world) - rect().Area().Center();
  const Vec2 push = way / (rect().Width() * kReach);
  Push(push.Length() > 1 ? push.Normalized() : push.Length() < kDead ? Vec2{} : push);
}

void TouchStick::Released(const Finger& finger) {
  if (finger.id == finger_) LetGo();
}

void TouchStick::LetGo() {
  finger_ = -1;
  Push({});
}

void TouchStick::Push(Vec2 axes) {
  axes_ = axes;
  if (knob) knob->rect().SetAnchoredPosition(axes * (rect().Width() * kReach));
}

}  // namespace engine
