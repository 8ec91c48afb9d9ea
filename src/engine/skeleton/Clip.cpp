/*
 * Turns keys into cubic pieces and evaluates them. The constructor picks a slope for both ends of
 * each span and works out the cubic once, so At only has to find the piece and compute. There must
 * be at least one key, and times must grow, since slopes divide by the time between keys.
 */
#include "engine/skeleton/Clip.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

using Key = ClipCurve::Key;

float SlopeBetween(const Key& from, const Key& to) {
  return (to.value - from.value) / (to.time - from.time);
}

// Never so steep that the curve would leave the range of the neighbouring keys.
float SmoothSlope(float before, float after) {
  // Opposite signs mean a top or a bottom. Leaving here also keeps the sum below from being zero.
  // Otherwise the harmonic mean leans to the flatter side: 1 and 3 give 1.5.
  if (before * after <= 0) return 0;
  return 2 * before * after / (before + after);
}

}  // namespace

ClipCurve::ClipCurve(const std::vector<Key>& keys) {
  const int last = static_cast<int>(keys.size()) - 1;
  const bool isClosed = last > 1 && keys[0].value == keys[last].value;
  const auto slopeAt = [&](int i) {
    if ((i == 0 || i == last) && !isClosed) return 0.0f;
    const float before =
        i == 0 ? SlopeBetween(keys[last - 1], keys[last]) : SlopeBetween(keys[i - 1], keys[i]);
    const float after =
        i == last ? SlopeBetween(keys[0], keys[1]) : SlopeBetween(keys[i], keys[i + 1]);
    return SmoothSlope(before, after);
  };
  for (int i = 0; i < last; ++i) {
    const float seconds = keys[i + 1].time - keys[i].time;
    const float mean = SlopeBetween(keys[i], keys[i + 1]);
    float first = mean;
    float second = mean;
    switch (keys[i].way) {
      case Key::Way::Smooth:
        first = slopeAt(i), second = slopeAt(i + 1);
        break;
      case Key::Way::Linear:
        break;
      case Key::Way::In:
        // With these slopes the cubic term vanishes: from 0 to 1 in one second, the piece is t
        // squared.
        first = 0, second = 2 * mean;
        break;
      case Key::Way::Out:
        first = 2 * mean, second = 0;
        break;
      case Key::Way::Step:
        pieces_.push_back({keys[i].time, 0, 0, 0, keys[i].value});
        continue;
    }
    pieces_.push_back({keys[i].time, (first + second - 2 * mean) / (seconds * seconds),
                       (3 * mean - 2 * first - second) / seconds, first, keys[i].value});
  }
  // A constant last piece holds the final value after the end, and lets a single key work.
  pieces_.push_back({keys[last].time, 0, 0, 0, keys[last].value});
}

float ClipCurve::At(float time) const {
  const Piece* piece = pieces_.data();
  for (const Piece* end = piece + pieces_.size(); piece + 1 != end && piece[1].start <= time;)
    ++piece;
  const float t = std::max(0.0f, time - piece->start);
  return ((piece->a * t + piece->b) * t + piece->c) * t + piece->d;
}

}  // namespace engine
