/*
 * Turns Persian text from reading order into the letter shapes and the order in which a
 * left-to-right label can draw it. Shaping comes first, while neighbouring letters still stand in
 * reading order. Then the marks that steered the shaping are dropped and the runs change places.
 */
#include "rtl_text/superseded/RTLTMPro.h"

#include <algorithm>
#include <regex>

#include "engine/Text.h"
#include "engine/Utf8.h"
#include "rtl_text/PersianFixer.h"

namespace game {
namespace {

constexpr char32_t kNonJoiner = 0x200C;

// The zeros of the decimal digits of other scripts.
constexpr char32_t kZeros[] = {
    0x0660, 0x06F0, 0x07C0, 0x0966, 0x09E6, 0x0A66, 0x0AE6, 0x0B66, 0x0BE6, 0x0C66, 0x0CE6, 0x0D66,
    0x0DE6, 0x0E50, 0x0ED0, 0x0F20, 0x1040, 0x1090, 0x17E0, 0x1810, 0x1946, 0x19D0, 0x1A80, 0x1A90,
    0x1B50, 0x1BB0, 0x1C40, 0x1C50, 0xA620, 0xA8D0, 0xA900, 0xA9D0, 0xA9F0, 0xAA50, 0xABF0, 0xFF10};

}  // namespace

std::string RTLTMPro::HandleLigatures(std::string text) {
  ReplaceAll(text, "لا", "\uFEFB");
  ReplaceAll(text, "لأ", "\uFEF7");
  ReplaceAll(text, "لإ", "\uFEF9");
  ReplaceAll(text, "لآ", "\uFEF5");
  return text;
}

std::string RTLTMPro::ReshapeText(std::string_view text) {
  // The ligatures go in before the letters are counted: each makes one code point of two, and the
  // positions below have to match the shaped text.
  const std::u32string letters = CodePoints(HandleLigatures(std::string(text)));
  std::u32string joined = letters;
  std::ranges::replace(joined, kNonJoiner, U'ب');  // it joins on both sides, as this letter does
  std::u32string shaped = PersianFixer::Shape(joined);
  // Puts the non-joiner back by position over the letter that replaced it, so `Shape` has to
  // return one code point for each that it gets.
  for (size_t i = 0; i < letters.size(); ++i)
    if (letters[i] == kNonJoiner || letters[i] == U'|') shaped[i] = letters[i];
  return Utf8(shaped);
}

std::string RTLTMPro::ApplyRTL(std::string_view text) {
  if (IsPureNumberOrTimer(text)) return std::string(text);
  return TurnRuns(FixZWNJDisplay(std::string(text)), IsLTRCharacter);
}

bool RTLTMPro::IsPureNumberOrTimer(std::string_view text) {
  static const std::regex pattern(
      R"((\d+:[0-5]\d(:[0-5]\d)?|\d+%|\d+(\.\d+)?|\d{1,3}([,.]\d{3})*)\n?)");
  std::u32string plain = CodePoints(text);
  for (char32_t& c : plain)
    if (std::ranges::any_of(kZeros, [c](char32_t zero) { return c >= zero && c <= zero + 9; }))
      c = U'9';  // a digit, but not one that begins the seconds of a timer
  // The whole text has to match. Persian 12:30 became 99:99, whose seconds can't begin with 9, so
  // it is turned; Persian 123 became 999 and stays as it is.
  return std::regex_match(Utf8(plain), pattern);
}

std::string RTLTMPro::FixZWNJDisplay(std::string text) {
  ReplaceAll(text, "|", "");
  ReplaceAll(text, "\u200C", "");
  return text;
}

bool RTLTMPro::IsLTRCharacter(char32_t c) {
  constexpr std::u32string_view kMarks = U"!%()+,-./:?\\|";
  return (c >= U'A' && c <= U'Z') || (c >= U'a' && c <= U'z') || (c >= U'0' && c <= U'9') ||
         kMarks.find(c) != kMarks.npos;
}

std::u32string RTLTMPro::ProcessSegment(std::u32string segment, bool isRTL) {
  if (isRTL) std::ranges::reverse(segment);
  return segment;
}

std::string RTLTMPro::TurnRuns(std::string_view text, bool (*isLeftToRight)(char32_t)) {
  const std::u32string letters = CodePoints(text);
  std::u32string turned;
  for (auto begin = letters.begin(); begin != letters.end();) {
    const bool isRTL = !isLeftToRight(*begin);
    // Looks for the first character of the other direction. `*begin` isn't one, so a run has at
    // least one character and the loop moves on.
    const auto end =
        std::find_if(begin, letters.end(), [&](char32_t c) { return isLeftToRight(c) == isRTL; });
    // Later runs go in front. With capitals for Persian letters, ABC12 gives CBA first and then
    // 12CBA.
    turned.insert(0, ProcessSegment({begin, end}, isRTL));
    begin = end;
  }
  return Utf8(turned);
}

}  // namespace game
