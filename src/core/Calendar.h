/*
 * Reads the world's local time and finds a date's day within its year.
 */
#pragma once

#include "core/Game.h"
#include "engine/World.h"

namespace game {

inline LocalTime LocalNow() { return World::Current().services.clock->Local(); }

inline int DayOfYear(LocalTime time) {  // from 1
  using namespace std::chrono;
  const auto day = floor<days>(time);
  const year_month_day date(day);
  // For 1 February the difference is 31, which gives day 32.
  return (day - local_days(date.year() / January / 1)).count() + 1;
}

}  // namespace game
