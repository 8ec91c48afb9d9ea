#pragma once

#include "core/persistence/BaseProfileDataType.h"

namespace game {

// A day of the gift calendar.
struct GiftProfile {
  explicit GiftProfile(int day)
      : day(day),
        Done(Text("com.korrin.zandor.quillet.dailygift.isdone", day), false),
        dateTime(Text("com.korrin.zandor.quillet.dailygift.datetime", day), kNever) {}

  static constexpr LocalTime kNever = std::chrono::local_days(
      std::chrono::year_month_day(std::chrono::year(1), std::chrono::January, std::chrono::day(1)));

  const int day;  // 0 to 6
  BoolProfileData Done;
  DateTimeProfileData dateTime;  // the midnight before it was claimed
};

}  // namespace game
