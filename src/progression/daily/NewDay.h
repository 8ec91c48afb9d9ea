#pragma once

#include <chrono>

#include "core/Calendar.h"

namespace game {

// Whether what is given once a day is due again; `lastDay` is a day of the year, or -1 for never.
// A clock that is set back by some days brings no new day, or going to and fro would pay each time.
inline bool IsNewDay(int lastDay, LocalTime now = LocalNow()) {
  constexpr int kMostDaysBack = 7;
  for (int ahead = 0; ahead <= kMostDaysBack; ++ahead)
    if (DayOfYear(now + std::chrono::days{ahead}) == lastDay) return false;
  return true;
}

}  // namespace game
