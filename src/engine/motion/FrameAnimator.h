#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "engine/Component.h"
#include "engine/data/Binding.h"
#include "engine/draw/Painter.h"
#include "engine/motion/Appearance.h"
#include "engine/motion/Curve.h"

namespace engine {

// What a state does with one object. The curves run over the seconds since the state began and
// change the object from how it stands otherwise; an empty one leaves it alone.
struct AnimatedPart {
  Ref<SceneObject> object;  // without one, the animator's own
  std::vector<Asset<Sprite>> sprites;
  float spritesPerSecond = 12;
  Curve x, y;                   // units, added
  Curve turn;                   // degrees, added
  Curve scale, scaleX, scaleY;  // multiplied
  Curve alpha;                  // multiplied

  float duration() const;

  BOOST_DESCRIBE_CLASS(AnimatedPart, (),
                       (object, sprites, spritesPerSecond, x, y, turn, scale, scaleX, scaleY,
                        alpha),
                       (), ())
};

struct AnimatorMoment {
  float at = 0;  // s
  Bindings calls;

  BOOST_DESCRIBE_CLASS(AnimatorMoment, (), (at, calls), (), ())
};

// It lasts as long as the longest of its parts.
struct AnimatorState : AnimatedPart {
  std::string name;
  std::vector<AnimatedPart> parts;      // further objects
  std::vector<AnimatorMoment> moments;  // in their order
  bool loops = false;
  std::string next;  // the state that follows
  Bindings ended;    // at the end, or at the end of each loop

  BOOST_DESCRIBE_CLASS(AnimatorState, (AnimatedPart), (name, parts, moments, loops, next, ended),
                       (), ())
};

// Plays named states on simple things: effects, traps, parts of the interface. It begins with the
// first one whenever its object is switched on, unless another was chosen before.
// An object whose place is animated should be moved by nothing else; move its parent.
class FrameAnimator : public Component {
 public:
  std::vector<AnimatorState> states;
  float speed = 1;

  void Play(const std::string& state);  // from its start, also if it plays already
  void Restart();
  const std::string& state() const { return states.at(current_).name; }

  void AtCreation() override;
  void EachFrame() override;
  void WhenSwitchedOn() override { Restart(); }
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(FrameAnimator, (), (states, speed, Play, Restart), (), ())

 private:
  struct Pose {
    Vec2 position;
    float turn = 0;
    Vec2 scale{1, 1};
    Color color;
  };
  // An object that some state animates.
  struct Animated {
    Ref<SceneObject> object;
    Ref<Appearance> look;
    Pose rest;   // without animation
    Pose shown;  // what the animator wrote last

    void Show(const AnimatedPart& part, float time);
  };

  void Begin(size_t state);
  void Show();
  void TellMoments();
  void End();

  std::vector<Animated> animated_;
  size_t current_ = 0;
  float time_ = 0;      // s since the state began
  float duration_ = 0;  // s
  size_t nextMoment_ = 0;
  bool hasEnded_ = false;
  int begun_ = 0;  // counts beginnings, so that a callback may begin another state
};

}  // namespace engine
