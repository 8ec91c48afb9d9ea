#include "progression/daily/SavedDay.h"

namespace game {
namespace {

using namespace std::chrono;

constexpr days kMostDaysBack{31};

}  // namespace

SavedDay::SavedDay(std::string_view key, Form form) : key_(key), yearKey_(Text(key, ".year")) {
  if (form == Enciphered) enciphered_ = std::make_shared<IntProfileData>(key, -1);
}

int SavedDay::day() const {
  return enciphered_ ? enciphered_->Data() : World::Current().preferences.GetInt(key_, -1);
}

bool SavedDay::IsNewDay(LocalTime now) const {
  const int savedYear = World::Current().preferences.GetInt(yearKey_);
  if (savedYear == 0) return day() != DayOfYear(now);
  const auto since =
      floor<days>(now) - (local_days(year(savedYear) / January / 1) + days(day() - 1));
  return since > days(0) || since < -kMostDaysBack;
}

void SavedDay::Set(LocalTime now) {
  Preferences& saved = World::Current().preferences;
  enciphered_ ? enciphered_->setValue(DayOfYear(now)) : saved.Set(key_, DayOfYear(now));
  saved.Set(yearKey_, static_cast<int>(year_month_day(floor<days>(now)).year()));
}

}  // namespace game
