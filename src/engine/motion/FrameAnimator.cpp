/*
 * Plays named states that move, turn, scale, fade and swap the sprites of an object and others.
 * AtCreation notes each target's values at rest, and Show adds the current state's curves to
 * those, never to the last frame's result. Begin starts a state; EachFrame then advances the time,
 * shows it, calls the moments that are due and ends or loops the state. Those calls may start
 * another state or switch this off, so begun_ counts the changes, and code that goes on after a
 * call compares it first.
 */
#include "engine/motion/FrameAnimator.h"

#include <algorithm>

#include "engine/World.h"

namespace engine {
namespace {

// Frame times add up with rounding errors; without this, a sprite, moment or end could come a
// frame late.
constexpr float kTolerance = 1e-4f;  // s

float Factor(const Curve& curve, float time) { return curve.IsEmpty() ? 1 : curve.At(time); }

// What someone else has written since `shown` is the new value at rest.
template <class T>
void Notice(const T& found, const T& shown, T& rest) {
  // If 2 was shown over a rest of 1 and a script then writes 5, the rest becomes 5 and the curves
  // go on from there. An untouched value must read back exactly as it was set, or the rest would
  // drift.
  if (found != shown) rest = found;
}

// The state itself counts as a part, and a part without an object means the animator's own. A
// target that this state leaves alone gets kStill, whose empty curves put it back to rest.
const AnimatedPart& PartOf(const AnimatorState& state, const SceneObject* own,
                           const Ref<SceneObject>& object) {
  static const AnimatedPart kStill;
  const auto animates = [&](const AnimatedPart& part) {
    return object == (part.object ? part.object.get() : own);
  };
  if (animates(state)) return state;
  const auto part = std::find_if(state.parts.begin(), state.parts.end(), animates);
  return part == state.parts.end() ? kStill : *part;
}

}  // namespace

float AnimatedPart::duration() const {
  // 6 sprites at 12 per second last 0.5 s; a longer curve extends this.
  float longest = static_cast<float>(sprites.size()) / spritesPerSecond;
  for (const Curve* curve : {&x, &y, &turn, &scale, &scaleX, &scaleY, &alpha})
    longest = std::max(longest, curve->duration());
  return longest;
}

void FrameAnimator::Animated::Show(const AnimatedPart& part, float time) {
  // Changes by others must be noticed before `shown` is overwritten, as they could not be told
  // apart afterwards.
  Notice(object->localPosition(), shown.position, rest.position);
  Notice(object->localRotation(), shown.turn, rest.turn);
  Notice(object->localScale(), shown.scale, rest.scale);
  const Vec2 factors{Factor(part.scaleX, time), Factor(part.scaleY, time)};
  shown.position = rest.position + Vec2{part.x.At(time), part.y.At(time)};
  shown.turn = rest.turn + part.turn.At(time);
  shown.scale = Scaled(rest.scale, factors) * Factor(part.scale, time);
  object->SetLocalPosition(shown.position);
  object->SetLocalRotation(shown.turn);
  object->SetLocalScale(shown.scale);
  if (!look) return;

  Notice(look->GetColor(), shown.color, rest.color);
  shown.color = rest.color.WithAlpha(rest.color.a * Factor(part.alpha, time));
  look->SetColor(shown.color);
  if (part.sprites.empty()) return;
  // At 10 sprites per second, a time of 0.299999 gives 2.99999, which the tolerance lifts to
  // sprite 3. After the last sprite, that one stays.
  const size_t sprite = static_cast<size_t>(time * part.spritesPerSecond + kTolerance);
  look->SetSprite(part.sprites[std::min(sprite, part.sprites.size() - 1)]);
}

void FrameAnimator::AtCreation() {
  const auto add = [this](const AnimatedPart& part) {
    const Ref<SceneObject> target = part.object ? part.object : Ref<SceneObject>(object());
    // Each target gets one entry: two would take each other's writes for new values at rest.
    for (const Animated& known : animated_)
      if (known.object == target) return;
    const Ref<Appearance> look = target->Find<Appearance>();
    const Pose pose{target->localPosition(), target->localRotation(), target->localScale(),
                    look ? look->GetColor() : Color{}};
    animated_.push_back({target, look, pose, pose});
  };
  for (const AnimatorState& state : states) {
    add(state);
    for (const AnimatedPart& part : state.parts) add(part);
  }
}

void FrameAnimator::Play(const std::string& name) {
  const auto found = std::find_if(states.begin(), states.end(),
                                  [&](const AnimatorState& state) { return state.name == name; });
  if (found == states.end()) {
    Log::Error(object().Path(), ": the animator has no state \"", name, "\"");
  } else {
    Begin(found - states.begin());
  }
}

void FrameAnimator::Restart() { Begin(current_); }

// Also shows the state at time 0 right away, rather than at the next frame. Without any states,
// at() throws.
void FrameAnimator::Begin(size_t next) {
  const AnimatorState& state = states.at(next);
  current_ = next;
  time_ = 0;
  nextMoment_ = 0;
  hasEnded_ = false;
  ++begun_;
  duration_ = state.duration();
  for (const AnimatedPart& part : state.parts) duration_ = std::max(duration_, part.duration());
  // The state lasts at least until its last moment, so that it cannot end before that is told.
  for (const AnimatorMoment& moment : state.moments) duration_ = std::max(duration_, moment.at);
  Show();
}

void FrameAnimator::Show() {
  for (Animated& animated : animated_)
    if (animated.object) animated.Show(PartOf(states[current_], &object(), animated.object), time_);
}

// Puts the targets back to rest. EachFrame then does nothing until Play or Restart, and the new
// count stops a TellMoments that is still running.
void FrameAnimator::WhenSwitchedOff() {
  for (Animated& animated : animated_)
    if (animated.object) animated.Show({}, 0);
  current_ = 0;
  hasEnded_ = true;
  ++begun_;
}

void FrameAnimator::EachFrame() {
  if (states.empty() || hasEnded_ || object().IsHeld()) return;
  time_ += FrameTime() * speed;
  Show();
  const int begun = begun_;
  TellMoments();
  // If a moment has begun another state, End would cut that one short.
  if (begun == begun_ && time_ >= duration_ - kTolerance) End();
}

void FrameAnimator::TellMoments() {
  const std::vector<AnimatorMoment>& moments = states[current_].moments;
  const int begun = begun_;
  // Stops at the first moment that is not due, so they need to be in order of time. The index
  // moves on before the call, so a Begin inside it can reset it to 0.
  while (begun == begun_ && nextMoment_ < moments.size() &&
         moments[nextMoment_].at <= time_ + kTolerance)
    moments[nextMoment_++].calls();
}

void FrameAnimator::End() {
  const AnimatorState& state = states[current_];
  if (state.loops) {
    // Keeps what exceeds the end: 1.03 s in a state of 1 s goes on at 0.03. The tolerance may end
    // it slightly early, hence no less than 0.
    time_ = std::max(0.0f, time_ - duration_);
    nextMoment_ = 0;
  } else {
    hasEnded_ = true;
  }
  const int begun = begun_;
  state.ended();
  // A state begun by the `ended` call takes precedence over `next`.
  if (begun == begun_ && !state.next.empty()) Play(state.next);
}

}  // namespace engine
