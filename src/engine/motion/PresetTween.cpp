#include "engine/motion/PresetTween.h"

namespace engine {

const TweenedProperty& PresetTween::property() const {
  switch (change) {
    case Change::Move:
      return TweenedProperty::kLocalPosition;
    case Change::Scale:
      return TweenedProperty::kScale;
    case Change::Fade:
      return TweenedProperty::kAlpha;
  }
  throw std::out_of_range("change");
}

void PresetTween::PlayForward() {
  tween_.Cancel();
  tween_ = world().Get<Tweens>().Start(object(), &property(), to, seconds);
  tween_.Delay(delay).With(ease).With(curve).Then([this] { finished(); });
  if (loop == Loop::Repeat) tween_.Repeat();
  if (loop == Loop::BackAndForth) tween_.BackAndForth();
}

void PresetTween::ResetToStart() {
  tween_.Cancel();
  property().write(object(), from);
}

void PresetTween::PlayFromStart() {
  ResetToStart();
  PlayForward();
}

void PresetTween::WhenSwitchedOn() {
  if (startsItself) PlayFromStart();
}

}  // namespace engine
