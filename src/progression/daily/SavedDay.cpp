#include "progression/daily/SavedDay.h"

namespace game {
namespace {

using namespace std::chrono;

constexpr days kMostDaysBack{31};

}  // namespace

SavedDay::SavedDay(std::string_view key, Form form)
    : day_{std::string(key)}, year_{Text(key, ".year")} {
  if (form == Plain) return;
  day_.enciphered = std::make_shared<IntProfileData>(day_.key, -1);
  year_.enciphered = std::make_shared<IntProfileData>(year_.key, 0);
}

int SavedDay::Number::Get(int missing) const {
  return enciphered ? enciphered->Data() : World::Current().preferences.GetInt(key, missing);
}

void SavedDay::Number::Set(int value) const {
  enciphered ? enciphered->setValue(value) : World::Current().preferences.Set(key, value);
}

bool SavedDay::IsNewDay(LocalTime now) const {
  const int savedYear = year_.Get(0);
  if (savedYear == 0) return day() != DayOfYear(now);
  const auto since =
      floor<days>(now) - (local_days(year(savedYear) / January / 1) + days(day() - 1));
  return since > days(0) || since < -kMostDaysBack;
}

void SavedDay::Set(LocalTime now) {
  day_.Set(DayOfYear(now));
  year_.Set(static_cast<int>(year_month_day(floor<days>(now)).year()));
}

}  // namespace game
