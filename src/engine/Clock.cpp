/*
 * Reads the device's time and its present offset from UTC from the operating system.
 */
#include "engine/Clock.h"

#include <ctime>

namespace engine {

UtcTime DeviceClock::Utc() const {
  return std::chrono::floor<std::chrono::milliseconds>(std::chrono::system_clock::now());
}

std::chrono::minutes DeviceClock::OffsetFromUtc() const {
  const std::time_t now = std::time(nullptr);
  std::tm local{};
  localtime_r(&now, &local);
  // tm_gmtoff counts seconds east of UTC: 19800 becomes 330 minutes.
  return std::chrono::minutes(local.tm_gmtoff / 60);
}

}  // namespace engine
