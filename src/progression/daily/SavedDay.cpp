/*
 * Remembers which days something daily was due, in three numbers: the newest day of the year, its
 * year and 32 bits for the days back from it. IsNewDay looks up today's bit and Set marks it.
 */
#include "progression/daily/SavedDay.h"

#include <bitset>

namespace game {

using namespace std::chrono;

SavedDay::SavedDay(std::string_view key, Form form)
    : day_{std::string(key)}, year_{Text(key, ".year")}, kept_{Text(key, ".kept")} {
  if (form == Plain) return;
  day_.enciphered = std::make_shared<IntProfileData>(day_.key, -1);
  year_.enciphered = std::make_shared<IntProfileData>(year_.key, 0);
  kept_.enciphered = std::make_shared<IntProfileData>(kept_.key, 1);
}

int SavedDay::Number::Get(int missing) const {
  return enciphered ? enciphered->Data() : World::Current().preferences.GetInt(key, missing);
}

void SavedDay::Number::Set(int value) const {
  if (enciphered) {
    enciphered->setValue(value);
  } else {
    World::Current().preferences.Set(key, value);
  }
}

int SavedDay::DaysAhead(LocalTime now) const {
  const auto newest = local_days(year(year_.Get(0)) / January / 1) + days(day() - 1);
  return static_cast<int>((newest - floor<days>(now)).count());
}

bool SavedDay::IsNewDay(LocalTime now) const {
  // Without a saved year there is only the day of the year to compare.
  if (year_.Get(0) == 0) return day() != DayOfYear(now);
  const int ahead = DaysAhead(now);
  return ahead < 0 || ahead >= kDaysKept || !std::bitset<kDaysKept>(kept_.Get(1))[ahead];
}

void SavedDay::Set(LocalTime now) {
  std::bitset<kDaysKept> kept(kept_.Get(1));
  int ahead = DaysAhead(now);
  if (ahead < 0 || ahead >= kDaysKept) {
    if (ahead < 0) {
      // Going from day 100 to 103 moves the old marks up by 3, so day 100 sits at bit 3 and today
      // takes bit 0. A clock set back by 2 days only marks bit 2.
      kept <<= -ahead;
    } else {
      kept.reset();
    }
    ahead = 0;
    day_.Set(DayOfYear(now));
    year_.Set(static_cast<int>(year_month_day(floor<days>(now)).year()));
  }
  kept_.Set(static_cast<int>(kept.set(ahead).to_ulong()));
}

}  // namespace game
