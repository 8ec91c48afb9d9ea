/*
 * Turns the game's clock and the local clock into whole seconds since the start of 2015, and such
 * seconds back into a time.
 */
#pragma once

#include <chrono>
#include <cstdint>

#include "core/Calendar.h"

namespace game {

// Time stamps, counted from the start of 2015. The times of today take the wall clock for UTC.
class TimeUtils {
 public:
  static constexpr std::chrono::sys_days Jan1st2015 = std::chrono::year{2015} / 1 / 1;

  static std::int64_t GetCurrentTimeInMilisecond() {
    return (World::Current().services.clock->Utc() - Jan1st2015).count();
  }
  static std::int32_t GetCurrentTimeInSecond() {
    // 32 bits hold about 68 years of seconds, so these stamps reach into 2083.
    return static_cast<std::int32_t>(GetCurrentTimeInMilisecond() / 1000);
  }
  static UtcTime ToUtcDateTime(std::int32_t timeSecond) {
    return Jan1st2015 + std::chrono::seconds(timeSecond);
  }
  static std::int32_t GetTodayMidnightTimeInSecond() {
    const auto today = std::chrono::floor<std::chrono::days>(LocalNow()).time_since_epoch();
    // Whole days times the seconds of a day: 2 January 2015 is day 1 and gives 86400.
    return static_cast<std::int32_t>((today - Jan1st2015.time_since_epoch()).count() * kDay);
  }
  static std::int32_t GetTodayNoonTimeInSecond() {
    return GetTodayMidnightTimeInSecond() + kDay / 2;
  }
  static bool IsToday(std::int32_t seconds) {
    const std::int32_t midnight = GetTodayMidnightTimeInSecond();
    // Midnight itself still counts as the day before: on 2 January 2015 the stamps 86401 to 172800
    // are today's.
    return seconds > midnight && seconds <= midnight + kDay;
  }

 private:
  static constexpr std::int32_t kDay = 86400;  // s
};

}  // namespace game
