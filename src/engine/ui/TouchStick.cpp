#include "engine/ui/TouchStick.h"

namespace engine {
namespace {

constexpr float kReach = 0.35f;  // of the size: how far the knob goes from the middle
constexpr float kDead = 0.15f;   // of that: a thumb at rest is never quite in the middle

}  // namespace

void TouchStick::Pressed(const Finger& finger) {
  fingers_.push_back(finger.id);
  Held(finger);
}

void TouchStick::Held(const Finger& finger) {
  if (!isTouched() || finger.id != fingers_.back()) return;
  const Vec2 way = object().pose().Inverse().Point(finger.world) - rect().Area().Center();
  const Vec2 push = way / (rect().Width() * kReach);
  Push(push.Length() > 1 ? push.Normalized() : push.Length() < kDead ? Vec2{} : push);
}

void TouchStick::Released(const Finger& finger) {
  if (std::erase(fingers_, finger.id) > 0 && !isTouched()) LetGo();
}

void TouchStick::LetGo() {
  fingers_.clear();
  Push({});
}

void TouchStick::Push(Vec2 axes) {
  axes_ = axes;
  if (knob) knob->rect().SetAnchoredPosition(axes * (rect().Width() * kReach));
}

}  // namespace engine
