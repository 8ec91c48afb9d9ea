#pragma once

#include <chrono>

namespace engine {

// A date and time of day as the player's wall shows it.
using LocalTime = std::chrono::local_time<std::chrono::milliseconds>;
using UtcTime = std::chrono::sys_time<std::chrono::milliseconds>;

// The date and time of the device. Play itself never reads it: it counts frames.
class Clock {
 public:
  virtual ~Clock() = default;
  virtual UtcTime Utc() const = 0;
  virtual std::chrono::minutes OffsetFromUtc() const = 0;
  LocalTime Local() const { return LocalTime((Utc() + OffsetFromUtc()).time_since_epoch()); }
};

class DeviceClock : public Clock {
 public:
  UtcTime Utc() const override;
  std::chrono::minutes OffsetFromUtc() const override;
};

// Moves only when told to, so that a test drives days in no time.
class SteppedClock : public Clock {
 public:
  explicit SteppedClock(UtcTime start = UtcTime(std::chrono::sys_days{
                            std::chrono::year{2026} / 1 / 1})) : now(start) {}
  UtcTime Utc() const override { return now; }
  std::chrono::minutes OffsetFromUtc() const override { return offset; }

  UtcTime now;
  std::chrono::minutes offset{0};
};

}  // namespace engine
