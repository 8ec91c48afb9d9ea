/*
 * Exchanges Latin and Persian digits by shifting their codes and leaves all other characters
 * alone. ConvertSpecificPatterns chooses number by number and hands the chosen ones to
 * ConvertToPersianNumbers.
 */
#include "rtl_text/PersianNumberConverter.h"

#include <algorithm>
#include <cctype>

#include "core/Game.h"
#include "engine/Utf8.h"

namespace game {
namespace {

// Towards Latin digits the difference wraps around below zero, and the unsigned addition wraps it
// back.
std::string MoveDigits(std::string_view text, char32_t fromZero, char32_t toZero) {
  std::u32string characters = CodePoints(text);
  for (char32_t& c : characters)
    if (c >= fromZero && c < fromZero + 10) c += toZero - fromZero;
  return Utf8(characters);
}

}  // namespace

std::string PersianNumberConverter::ConvertToPersianNumbers(std::string_view text) {
  return MoveDigits(text, U'0', U'۰');
}

std::string PersianNumberConverter::ConvertToEnglishNumbers(std::string_view text) {
  return MoveDigits(text, U'۰', U'0');
}

bool PersianNumberConverter::ContainsEnglishNumbers(std::string_view text) {
  return text.find_first_of("0123456789") != text.npos;
}

std::string PersianNumberConverter::ConvertSpecificPatterns(std::string_view text) {
  constexpr std::string_view kDigits = "0123456789";
  // For a number at the very start, begin - 1 wraps to a huge index, which the size check turns
  // into "no".
  const auto isLatin = [text](size_t at) {
    return at < text.size() && std::isalpha(static_cast<unsigned char>(text[at]));
  };
  std::string converted;
  for (size_t at = 0; at < text.size();) {
    const size_t begin = std::min(text.find_first_of(kDigits, at), text.size());
    const size_t end = std::min(text.find_first_not_of(kDigits, begin), text.size());
    const std::string_view number = text.substr(begin, end - begin);
    converted += text.substr(at, begin - at);
    // In "A5 7% 3x" the 5 follows a letter and the 7 has none behind it, so both change; the 3
    // stays, as only an x follows.
    converted +=
        isLatin(begin - 1) || !isLatin(end) ? ConvertToPersianNumbers(number) : std::string(number);
    at = end;
  }
  return converted;
}

}  // namespace game
