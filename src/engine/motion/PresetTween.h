#pragma once

#include <boost/describe/class.hpp>
#include <boost/describe/enum.hpp>

#include "engine/Component.h"
#include "engine/data/Binding.h"
#include "engine/motion/Tweens.h"

namespace engine {

// A tween that a scene file sets up, for an event or code to play. It moves an element of the
// interface from its anchor, anything else from its parent.
class PresetTween : public Component {
 public:
  enum class Change { Move, Scale, Fade };
  BOOST_DESCRIBE_NESTED_ENUM(Change, Move, Scale, Fade)

  Change change = Change::Move;
  TweenedProperty::Values from{};  // x and y, or alpha
  TweenedProperty::Values to{};
  float seconds = 0.3f;
  float delay = 0;
  Ease ease = Ease::SineInOut;
  Curve curve;  // in place of `ease`
  Loop loop = Loop::None;
  bool startsItself = false;  // whenever its object is switched on
  Bindings finished;

  void PlayForward();  // from where it is
  void ResetToStart();
  void PlayFromStart();

  void WhenSwitchedOn() override;
  void WhenSwitchedOff() override { tween_.Cancel(); }

  BOOST_DESCRIBE_CLASS(PresetTween, (),
                       (change, from, to, seconds, delay, ease, curve, loop, startsItself, finished,
                        PlayForward, ResetToStart, PlayFromStart),
                       (), ())

 private:
  const TweenedProperty& property() const;

  Tween tween_;
};

}  // namespace engine
