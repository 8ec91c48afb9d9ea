#include "core/persistence/ProfileText.h"

#include <cstdio>

#include "core/ParseText.h"
#include "engine/Text.h"

namespace game {

std::string ProfileText(std::int32_t value) { return Text(value); }
std::string ProfileText(std::int64_t value) { return Text(value); }
std::string ProfileText(float value) { return Text(value); }
std::string ProfileText(double value) { return Text(value); }
std::string ProfileText(bool value) { return value ? "True" : "False"; }
std::string ProfileText(Vec2 value) { return Text(value.x, ",", value.y); }

std::string ProfileText(LocalTime value) {
  const auto day = std::chrono::floor<std::chrono::days>(value);
  const std::chrono::year_month_day date(day);
  const std::chrono::hh_mm_ss time(std::chrono::floor<std::chrono::seconds>(value - day));
  char text[32];
  std::snprintf(text, sizeof text, "%02u/%02u/%04d %02d:%02d:%02d", unsigned(date.month()),
                unsigned(date.day()), int(date.year()), int(time.hours().count()),
                int(time.minutes().count()), int(time.seconds().count()));
  return text;
}

template <>
std::optional<std::int32_t> ParseProfileText(std::string_view text) {
  return ParseNumber<std::int32_t>(text);
}
template <>
std::optional<std::int64_t> ParseProfileText(std::string_view text) {
  return ParseNumber<std::int64_t>(text);
}
template <>
std::optional<float> ParseProfileText(std::string_view text) {
  return ParseNumber<float>(text);
}
template <>
std::optional<double> ParseProfileText(std::string_view text) {
  return ParseNumber<double>(text);
}
template <>
std::optional<bool> ParseProfileText(std::string_view text) {
  return ParseBool(text);
}

template <>
std::optional<Vec2> ParseProfileText(std::string_view text) {
  const size_t comma = text.find(',');
  if (comma == text.npos) return std::nullopt;
  const auto x = ParseNumber<float>(text.substr(0, comma));
  const auto y = ParseNumber<float>(text.substr(comma + 1));
  return x && y ? std::optional(Vec2{*x, *y}) : std::nullopt;
}

template <>
std::optional<LocalTime> ParseProfileText(std::string_view text) {
  unsigned month, day, hour, minute, second;
  int year;
  int length = 0;
  const int fields = std::sscanf(std::string(text).c_str(), "%2u/%2u/%4d %2u:%2u:%2u%n", &month,
                                 &day, &year, &hour, &minute, &second, &length);
  if (fields != 6 || static_cast<size_t>(length) != text.size()) return std::nullopt;
  const std::chrono::year_month_day date{std::chrono::year(year), std::chrono::month(month),
                                         std::chrono::day(day)};
  if (!date.ok() || hour > 23 || minute > 59 || second > 59) return std::nullopt;
  return std::chrono::local_days(date) + std::chrono::hours(hour) + std::chrono::minutes(minute) +
         std::chrono::seconds(second);
}

}  // namespace game
