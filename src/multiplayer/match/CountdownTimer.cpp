/*
 * Drives a countdown label frame by frame and fires a callback once on reaching zero.
 */
#include "multiplayer/match/CountdownTimer.h"

namespace game {

void CountdownBase::AtStart() {
  if (!Text) Log::Error("Reference to 'Text' is not set. Please set a valid reference.");
}

void CountdownBase::Show(float secondsLeft) {
  isTimerRunning = secondsLeft > 0;
  if (Text) Text->text = isTimerRunning ? std::to_string(static_cast<int>(secondsLeft)) : "";
  if (isTimerRunning) return;
  // Emptied before the call, so a callback may start a new countdown without losing it.
  if (const auto expired = std::exchange(OnCountdownTimerHasExpired, nullptr)) expired();
}

void CountdownTimer::StartTimer(float countdown, std::function<void()> timeoutFunc) {
  OnCountdownTimerHasExpired = std::move(timeoutFunc);
  Countdown = countdown;
  isTimerRunning = true;
}

void CountdownTimer::CancelTimer() {
  OnCountdownTimerHasExpired = nullptr;
  // isTimerRunning stays set, so the next frame passes through Show, which clears the label.
  Countdown = 0;
}

void CountdownTimer::EachFrame() {
  if (isTimerRunning) Show(Countdown -= FrameTime());
}

}  // namespace game
