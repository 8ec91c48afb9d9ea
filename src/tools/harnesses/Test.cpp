/*
 * Fills a bar in stretches, from one threshold to the next and at last to the target. Set picks
 * the stretch and starts Count, which moves the bar each frame and calls Set again, until the
 * target is reached.
 */
#include "tools/harnesses/Test.h"

#include <algorithm>
#include <cmath>

#include "engine/Log.h"

namespace game {

void Test::WhenSwitchedOn() {
  for (int i = 0; i < std::ssize(s); ++i)
    if (y >= s[i]) n = i;
  Set();
}

void Test::Set() {
  constexpr float kFramesOfStretch = 200;
  if (old < n) {
    x = old < 0 ? 0 : s.at(old);
    z = s.at(++old);
  } else if (z < y) {
    x = s.at(old);
    z = y;
  }
  imgCurrent->sprite = sprites.at(old);
  imgNext->sprite = sprites.at(old + 1);
  t = x;
  // A stretch of 1000 moves 5 a frame; one of 50 would round to 0 and never end, so at least 1 is
  // taken.
  delta = std::max(1.0f, std::nearbyint((z - x) / kFramesOfStretch));
  if (x < y) StartRoutine(Count());
}

Routine Test::Count() {
  const bool endsAtThreshold = z == s.at(old);
  const float full = endsAtThreshold ? z : s[std::min<size_t>(old + 1, s.size() - 1)];
  while (x < z) {
    x = std::min(x + delta, z);
    raw->fillAmount = full > t ? (x - t) / (full - t) : 1;
    txt->text = Text(x, "/", full);
    co_await NextFrame();
  }
  if (endsAtThreshold) Log::Info(old);
  Set();
}

}  // namespace game
