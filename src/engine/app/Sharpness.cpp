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
constexpr double kMostPatience = 300;  // s

}  // namespace

float Sharpness::After(double seconds) {
  seconds_ += std::min(seconds, kHitch);
  ++pictures_;
  if (seconds_ >= kWatch) {
    fewer_.rest -= seconds_;
    more_.rest -= seconds_;
    Judge(seconds_ / pictures_);
    seconds_ = pictures_ = 0;
  }
  return kSteps[step_];
}

void Sharpness::Judge(double mean) {
  const int tried = std::exchange(trial_, 0);
  const bool isLate = mean > kLate;
  const bool mayHaveFewer = step_ + 1 < std::ssize(kSteps);
  if (tried != 0 && HasFailed(tried, mean)) {
    if (tried > 0 && mayHaveFewer) {  // a picture that just missed its turn took as long as before
      trial_ = tried + 1;
      ++step_;
      return;
    }
    step_ -= tried;
    (tried > 0 ? fewer_ : more_).Postpone();
    return;
  }
  if (tried > 0) more_.Postpone();  // or sharpness would come and go with each wave of enemies
  if (isLate && fewer_.rest <= 0 && mayHaveFewer) {
    Try(1, mean);
  } else if (!isLate && more_.rest <= 0 && step_ > 0) {
    Try(-1, mean);
  }
}

void Sharpness::Try(int change, double mean) {
  trial_ = change;
  step_ += change;
  meanBefore_ = mean;
}

bool Sharpness::HasFailed(int trial, double mean) const {
  return trial > 0 ? mean > kWorthwhile * meanBefore_ : mean > kLate;
}

void Sharpness::Trials::Postpone() {
  rest = patience;
  patience = std::min(2 * patience, kMostPatience);
}

}  // namespace engine
