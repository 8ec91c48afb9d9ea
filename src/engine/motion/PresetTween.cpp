/*
 * Plays one tween from values held in fields. property() picks the functions that read and write
 * the chosen change, PlayForward starts a tween on them, and ResetToStart writes `from` at once.
 * `tween_` keeps the latest tween, so that it is cancelled before another begins.
 */
#include "engine/motion/PresetTween.h"

#include "engine/ui/UiRect.h"

namespace engine {
namespace {

// A constant rather than a local value, because a running plan keeps its address.
const TweenedProperty kAnchoredPosition{[](SceneObject& object) {
                                          const Vec2 place =
                                              object.Find<UiRect>()->anchoredPosition();
                                          return TweenedProperty::Values{place.x, place.y};
                                        },
                                        [](SceneObject& object, const TweenedProperty::Values& v) {
                                          object.Find<UiRect>()->SetAnchoredPosition({v[0], v[1]});
                                        }};

}  // namespace

const TweenedProperty& PresetTween::property() const {
  switch (change) {
    case Change::Move:
      return object().Find<UiRect>() ? kAnchoredPosition : TweenedProperty::kLocalPosition;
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
  // An empty curve leaves the ease in force.
  tween_.Delay(delay).With(ease).With(curve).Then([this] { finished(); });
  if (loop == Loop::Repeat) tween_.Repeat();
  if (loop == Loop::BackAndForth) tween_.BackAndForth();
}

void PresetTween::ResetToStart() {
  tween_.Cancel();
  // `from` reaches the object only here; the tween itself starts from what it reads after its
  // delay.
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
