/*
 * Reads a value strictly: the ends are trimmed, then the whole rest has to be used up, so "12px"
 * gives nothing rather than 12.
 */
#include "core/ParseText.h"

#include <cctype>
#include <charconv>
#include <string>

namespace game {
namespace {

std::string_view Trimmed(std::string_view text) {
  constexpr std::string_view kWhite = " \t\r\n\v\f";
  const size_t first = text.find_first_not_of(kWhite);
  if (first == text.npos) return "";
  return text.substr(first, text.find_last_not_of(kWhite) + 1 - first);
}

}  // namespace

template <class Number>
std::optional<Number> ParseNumber(std::string_view text) {
  text = Trimmed(text);
  // from_chars knows a minus but no plus, so one plus is dropped here. "+-5" keeps its plus and is
  // refused.
  if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
  Number number{};
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
  return number;
}

// The template's body is visible only here, so another number type needs its own line here and in
// the header.
template std::optional<std::int32_t> ParseNumber(std::string_view text);
template std::optional<std::int64_t> ParseNumber(std::string_view text);
template std::optional<float> ParseNumber(std::string_view text);
template std::optional<double> ParseNumber(std::string_view text);

std::optional<bool> ParseBool(std::string_view text) {
  std::string lower;
  for (const unsigned char c : Trimmed(text)) lower += static_cast<char>(std::tolower(c));
  if (lower == "true") return true;
  if (lower == "false") return false;
  return std::nullopt;
}

}  // namespace game
