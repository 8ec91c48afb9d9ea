/*
 * Turns saved values into text and back, with one writer and one parser for each type. Plain
 * numbers go straight through Text and ParseNumber, vectors and arrays through comma-joined lists,
 * and times through a fixed layout with the month first. A parser gives nothing rather than a
 * half-read value. Writer and parser of a type must change together, and texts that are already
 * saved must stay readable.
 */
#include "core/persistence/ProfileText.h"

#include <cstdio>

#include "core/ParseText.h"
#include "engine/Text.h"

namespace game {
namespace {

// Cuts one number off the front in each round. Every number but the last needs a comma behind it,
// and the last takes all the text that is left: with a Count of 2, "0.5,-2" gives "0.5" and "-2",
// while "1,2,3" hands "2,3" to ParseNumber as one number.
template <size_t Count>
std::optional<std::array<float, Count>> ParseFloats(std::string_view text) {
  std::array<float, Count> numbers;
  for (size_t i = 0; i < Count; ++i) {
    const size_t end = i + 1 < Count ? text.find(',') : text.size();
    const auto number = end == text.npos ? std::nullopt : ParseNumber<float>(text.substr(0, end));
    if (!number) return std::nullopt;
    numbers[i] = *number;
    // In the last round `end` is already the size of the text, and removing one character more
    // than there are would be undefined.
    text.remove_prefix(std::min(end + 1, text.size()));
  }
  return numbers;
}

}  // namespace

std::string ProfileText(std::int32_t value) { return Text(value); }
std::string ProfileText(std::int64_t value) { return Text(value); }
std::string ProfileText(float value) { return Text(value); }
std::string ProfileText(double value) { return Text(value); }
std::string ProfileText(bool value) { return value ? "True" : "False"; }
std::string ProfileText(Vec2 value) { return Text(value.x, ",", value.y); }

std::string ProfileText(const std::array<float, 3>& value) {
  return Text(value[0], ",", value[1], ",", value[2]);
}

std::string ProfileText(const std::array<float, 4>& value) {
  return Text(value[0], ",", value[1], ",", value[2], ",", value[3]);
}

std::string ProfileText(LocalTime value) {
  // Rounding down, not towards zero, keeps the time of day from going negative for moments before
  // 1970.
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
  const auto numbers = ParseFloats<2>(text);
  return numbers ? std::optional(Vec2{(*numbers)[0], (*numbers)[1]}) : std::nullopt;
}
template <>
std::optional<std::array<float, 3>> ParseProfileText(std::string_view text) {
  return ParseFloats<3>(text);
}
template <>
std::optional<std::array<float, 4>> ParseProfileText(std::string_view text) {
  return ParseFloats<4>(text);
}

template <>
std::optional<LocalTime> ParseProfileText(std::string_view text) {
  unsigned month, day, hour, minute, second;
  int year;
  int length = 0;
  const int fields = std::sscanf(std::string(text).c_str(), "%2u/%2u/%4d %2u:%2u:%2u%n", &month,
                                 &day, &year, &hour, &minute, &second, &length);
  // %n is not counted among the fields and is reached only after the seconds. Comparing its length
  // with the whole text refuses anything behind them: 19 characters read out of 20 is no time.
  if (fields != 6 || static_cast<size_t>(length) != text.size()) return std::nullopt;
  const std::chrono::year_month_day date{std::chrono::year(year), std::chrono::month(month),
                                         std::chrono::day(day)};
  // The pattern limits only the number of digits, so 02/30 or 25:00 gets this far and is refused
  // here.
  if (!date.ok() || hour > 23 || minute > 59 || second > 59) return std::nullopt;
  return std::chrono::local_days(date) + std::chrono::hours(hour) + std::chrono::minutes(minute) +
         std::chrono::seconds(second);
}

}  // namespace game
