#pragma once

#include <boost/describe/enum.hpp>
#include <vector>

#include "engine/Math.h"

namespace engine {

class FieldContext;

// How something goes from 0 to 1: In starts slowly, Out ends slowly, InOut does both.
enum class Ease {
  Linear,
  SineIn,
  SineOut,
  SineInOut,
  CubicIn,
  CubicOut,
  CubicInOut,
  ExponentialIn,
  ExponentialOut,
  Overshoot,  // goes a little too far, then back
  Bounce,     // lands like a ball
};
BOOST_DESCRIBE_ENUM(Ease, Linear, SineIn, SineOut, SineInOut, CubicIn, CubicOut, CubicInOut,
                    ExponentialIn, ExponentialOut, Overshoot, Bounce)

float Eased(Ease ease, float t);

// What follows the end: nothing, the same again, or the way back.
enum class Loop { None, Repeat, BackAndForth };
BOOST_DESCRIBE_ENUM(Loop, None, Repeat, BackAndForth)

// A smooth line through its keys that never goes beyond them. In files a list of [time, value]
// pairs, or { "keys": [...], "loop": "BackAndForth" }.
class Curve {
 public:
  Curve() = default;
  explicit Curve(std::vector<Vec2> keys, Loop loop = Loop::None);  // x is the time

  float At(float time) const;  // 0 for an empty curve
  bool IsEmpty() const { return keys_.empty(); }
  float duration() const { return IsEmpty() ? 0 : keys_.back().x; }

 private:
  std::vector<Vec2> keys_;
  std::vector<float> slopes_;  // at each key
  Loop loop_ = Loop::None;
};

// A template only so that no JSON header is needed here.
template <class Json>
void ReadJson(const Json& json, Curve& curve, FieldContext& context);

}  // namespace engine
