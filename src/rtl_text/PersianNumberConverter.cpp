#include "rtl_text/PersianNumberConverter.h"

#include "core/Game.h"
#include "engine/Utf8.h"

namespace game {
namespace {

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

}  // namespace game
