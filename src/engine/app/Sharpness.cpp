#include "engine/app/Sharpness.h"

#include <algorithm>
#include <iterator>
#include <utility>

namespace engine {
namespace {

constexpr float kSteps[] = {1, 0.75f, 0.5f};
constexpr double kWatch = 3;           // s before each judgement
constexpr double kLate = 0.022;        // s for a picture: every third one misses its turn at 60 Hz
constexpr double kHitch = 0.25;        // s: longer waits come from loading, not from pixels
constexpr double kWorthwhile = 0.9;    // of the time before, or fewer pixels did not help
constexpr double kFirstPatience = 15;  // s
constexpr double kMostPatience = 600;  // s

}  // namespace

Sharpness::Sharpness() : patience_(kFirstPatience) {}

float Sharpness::After(double seconds) {
  seconds_ += std::min(seconds, kHitch);
  ++pictures_;
  if (seconds_ >= kWatch) {
    rest_ -= seconds_;
    Judge(seconds_ / pictures_);
    seconds_ = pictures_ = 0;
  }
  return kSteps[step_];
}

void Sharpness::Judge(double mean) {
  const bool isLate = mean > kLate;
  if (trial_ != 0 && HasFailed(mean)) {
    step_ -= std::exchange(trial_, 0);
    rest_ = patience_ = std::min(2 * patience_, kMostPatience);
  } else if (isLate && (trial_ > 0 || rest_ <= 0) && step_ + 1 < std::ssize(kSteps)) {
    Try(1, mean);
  } else if (trial_ != 0) {
    trial_ = 0;
    rest_ = patience_;
  } else if (!isLate && rest_ <= 0 && step_ > 0) {
    Try(-1, mean);
  }
}

void Sharpness::Try(int change, double mean) {
  trial_ = change;
  step_ += change;
  meanBefore_ = mean;
}

bool Sharpness::HasFailed(double mean) const {
  return trial_ > 0 ? mean > kWorthwhile * meanBefore_ : mean > kLate;
}

}  // namespace engine
