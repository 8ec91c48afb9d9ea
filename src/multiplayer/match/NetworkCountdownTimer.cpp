/*
 * Keeps a countdown in step across a room by publishing its length and its start in room time,
 * from which each machine works out the rest itself. The callback stays local, and a change of the
 * room's properties sets the clock running.
 */
#include "multiplayer/match/NetworkCountdownTimer.h"

#include <algorithm>

namespace game {
namespace {

constexpr const char* kLength = "CountdownTime";
constexpr const char* kStart = "StartTime";
constexpr float kLongest = 60;  // s: nobody may keep the others waiting for longer

float Now() { return static_cast<float>(Room().Time()); }

}  // namespace

void NetworkCountdownTimer::AtCreation() {
  Room().roomChanged.Add(this, &NetworkCountdownTimer::OnRoomPropertiesUpdate);
  // One who was cut off has missed its start.
  Room().joined.Add(this, [this] { OnRoomPropertiesUpdate(Room().roomProperties()); });
}

void NetworkCountdownTimer::StartNetworkTimer(float countdown, std::function<void()> timeoutFunc,
                                              bool onlyMaster) {
  OnCountdownTimerHasExpired = std::move(timeoutFunc);
  ownEnd_.Stop();
  // The others keep their callback and wait for the master's values.
  if (onlyMaster && !Room().IsMaster()) return;
  Room().SetRoomProperties({{kLength, countdown}, {kStart, Now()}});
  ownEnd_ = After(countdown, [this] { Show(0); });
}

void NetworkCountdownTimer::CancelNetworkTimer() {
  OnCountdownTimerHasExpired = nullptr;
  ownEnd_.Stop();
  Room().SetRoomProperties({{kLength, 0.0f}});
}

void NetworkCountdownTimer::OnRoomPropertiesUpdate(const Properties& changes) {
  if (const auto length = ValueOf<float>(changes, kLength)) Countdown = std::min(*length, kLongest);
  if (const auto start = ValueOf<float>(changes, kStart)) {
    // A start in the future is drawn back to now, so no more than Countdown remains: 3 s begun at
    // 100 leave 1 at 102.
    startTime = std::min(*start, Now());
    isTimerRunning = true;
  }
}

void NetworkCountdownTimer::EachFrame() {
  // Outside the room the countdown expires at once.
  if (isTimerRunning) Show(Room().InRoom() ? Countdown - (Now() - startTime) : 0);
}

}  // namespace game
