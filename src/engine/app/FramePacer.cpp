#include "engine/app/FramePacer.h"

#include <algorithm>

namespace engine {
namespace {

constexpr double kFrame = 1.0 / 60;  // s
constexpr int kMostFrames = 3;       // between two pictures
// A frame may come this much early: the pictures of a 60 Hz display are never exactly on time, and
// without slack some would show two frames and some none.
constexpr double kSlack = 0.003;  // s

}  // namespace

int FramePacer::FramesDue(double seconds) {
  debt_ = std::min(debt_ + seconds, kMostFrames * kFrame);
  const int due = static_cast<int>((debt_ + kSlack) / kFrame);
  debt_ -= due * kFrame;
  return due;
}

double FramePacer::SecondsToNextFrame() const { return std::max(kFrame - kSlack - debt_, 0.0); }

}  // namespace engine
