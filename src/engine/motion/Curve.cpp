/*
 * Computes easings and smooth curves through keys. A Curve works out a slope for each key once,
 * when it is made; At then only wraps the time, finds the two keys around it and blends them with
 * a cubic that meets both values and both slopes. Reading from JSON checks the order of the keys
 * first, because the slopes and the search rely on it.
 */
#include "engine/motion/Curve.h"

#include <algorithm>
#include <cmath>

#include "engine/data/Fields.h"

namespace engine {
namespace {

// Four parabolas, each lowest at touch / 2.75 with the value `height`, and 1 where they meet. For
// t = 0.5, touch is 1.5 and sinceTouch about -0.045, which gives 0.0156 + 0.75 = 0.766.
float Bounced(float t) {
  constexpr float kStrength = 7.5625f;  // the first fall ends at 1/2.75
  const float touch = t < 1 / 2.75f ? 0 : t < 2 / 2.75f ? 1.5f : t < 2.5f / 2.75f ? 2.25f : 2.625f;
  const float height = t < 1 / 2.75f      ? 0
                       : t < 2 / 2.75f    ? 0.75f
                       : t < 2.5f / 2.75f ? 0.9375f
                                          : 0.984375f;
  const float sinceTouch = t - touch / 2.75f;
  return kStrength * sinceTouch * sinceTouch + height;
}

float Slope(Vec2 from, Vec2 to) { return (to.y - from.y) / (to.x - from.x); }

// The slope of a smooth line at an inner key, after Steffen: flat at every top and bottom, and
// never so steep that the line would leave the range of its neighbours.
float InnerSlope(Vec2 before, Vec2 key, Vec2 after) {
  const float slopeIn = Slope(before, key);
  const float slopeOut = Slope(key, after);
  if (slopeIn * slopeOut <= 0) return 0;
  // The nearer neighbour's slope weighs more. Keys (0,0), (1,1), (2,10) have slopes 1 and 9 and an
  // average of 5, which the limit of twice the flatter one cuts to 2.
  const float average =
      (slopeIn * (after.x - key.x) + slopeOut * (key.x - before.x)) / (after.x - before.x);
  const float steepest = 2 * std::min(std::abs(slopeIn), std::abs(slopeOut));
  return std::copysign(std::min(std::abs(average), steepest), average);
}

}  // namespace

float Eased(Ease ease, float t) {
  constexpr float kReach = 1.70158f;  // overshoots by a tenth
  const float left = 1 - t;
  switch (ease) {
    case Ease::Linear:
      return t;
    case Ease::SineIn:
      return 1 - std::cos(t * kPi / 2);
    case Ease::SineOut:
      return std::sin(t * kPi / 2);
    case Ease::SineInOut:
      return (1 - std::cos(t * kPi)) / 2;
    case Ease::CubicIn:
      return t * t * t;
    case Ease::CubicOut:
      return 1 - left * left * left;
    case Ease::CubicInOut:
      return t < 0.5f ? 4 * t * t * t : 1 - 4 * left * left * left;
    case Ease::ExponentialIn:
      // The power is still about 0.001 at t = 0, so the start is set to exactly 0, as
      // ExponentialOut sets its end to 1.
      return t <= 0 ? 0 : std::exp2(-10 * left);
    case Ease::ExponentialOut:
      return left <= 0 ? 1 : 1 - std::exp2(-10 * t);
    case Ease::Overshoot:
      // Starts at 0, peaks at 1.1 near t = 0.58 and returns to 1.
      return 1 + left * left * (kReach - (kReach + 1) * left);
    case Ease::Bounce:
      return Bounced(t);
  }
  return t;
}

Curve::Curve(std::vector<Vec2> keys, Loop loop) : keys_(std::move(keys)), loop_(loop) {
  const size_t count = keys_.size();
  slopes_.assign(count, 0);
  for (size_t i = 1; i + 1 < count; ++i)
    slopes_[i] = InnerSlope(keys_[i - 1], keys_[i], keys_[i + 1]);
  if (loop == Loop::BackAndForth) return;  // it turns back without a corner
  // Two equal slopes make a straight line.
  if (count == 2) slopes_.assign(2, Slope(keys_[0], keys_[1]));
  if (count <= 2) return;
  // This slope lets the line start without any bend. The inner slope is at most twice that of the
  // first stretch, so the result stays between 0.5 and 1.5 times the latter and the line within
  // its keys. The last key mirrors this.
  slopes_[0] = 1.5f * Slope(keys_[0], keys_[1]) - 0.5f * slopes_[1];
  slopes_[count - 1] = 1.5f * Slope(keys_[count - 2], keys_[count - 1]) - 0.5f * slopes_[count - 2];
}

float Curve::At(float time) const {
  if (IsEmpty()) return 0;
  const float start = keys_.front().x;
  const float length = keys_.back().x - start;
  // On keys from 1 to 3, a time of 4.5 becomes 2.5 with Repeat and 1.5 with BackAndForth. A single
  // key has no length to wrap by.
  if (loop_ == Loop::Repeat && length > 0) time = start + Repeat(time - start, length);
  if (loop_ == Loop::BackAndForth && length > 0) time = start + PingPong(time - start, length);

  // Finds the first key later than the time, so a time exactly on a key begins the stretch after
  // it. Outside the keys, the nearest end's value holds.
  const auto next = std::upper_bound(keys_.begin(), keys_.end(), time,
                                     [](float t, Vec2 key) { return t < key.x; });
  if (next == keys_.begin()) return keys_.front().y;
  if (next == keys_.end()) return keys_.back().y;
  const size_t i = next - keys_.begin() - 1;
  const Vec2 way = keys_[i + 1] - keys_[i];
  const float t = (time - keys_[i].x) / way.x;
  // t runs from 0 to 1 over the stretch, so slopes per second are multiplied by its length.
  const float in = slopes_[i] * way.x;
  const float out = slopes_[i + 1] * way.x;
  return keys_[i].y + t * (in + t * (3 * way.y - 2 * in - out + t * (in + out - 2 * way.y)));
}

template <>
void ReadJson(const Json& json, Curve& curve, FieldContext& context) {
  std::vector<Vec2> keys;
  Loop loop = Loop::None;
  ReadValue(json.is_object() ? json.at("keys") : json, keys, context);
  if (json.contains("loop")) ReadValue(json["loop"], loop, context);
  // Equal times would divide by zero in Slope, and unsorted ones would mislead the search in At.
  // `curve` is replaced only after this check, so bad data leaves it as it was.
  for (size_t i = 1; i < keys.size(); ++i)
    if (keys[i].x <= keys[i - 1].x) throw DataError("the times of a curve must grow");
  curve = Curve(std::move(keys), loop);
}

}  // namespace engine
