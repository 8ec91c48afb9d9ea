#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace game {

// Labels draw one glyph a character, from left to right, and know nothing of Persian writing. This
// turns a text from typing order into what such a label must draw. Fix a text once: fixing the
// result again would turn it around again.
class PersianFixer {
 public:
  // Letters in their joined forms, the line in visual order, brackets mirrored.
  static std::string Fix(std::string_view text);

  // Each letter in the form that fits its neighbours. U+200C and '|' part letters and vanish.
  static std::string ApplyCharacterForms(std::string_view text);
  // From right to left as one paragraph, in which Latin words and numbers keep their own order.
  static std::string ReverseText(std::string_view text);

  static std::string ReverseTextWithNumbers(std::string_view text) { return ReverseText(text); }
  static std::string FixParenthesesAndBrackets(std::string_view text);
  // Words, numbers and each blank in reverse order, each of them unchanged.
  static std::string ReverseWordsOnly(std::string_view text);

  // The two steps for those who keep something beside each letter: the forms, with 0 where a break
  // mark stood, and for each place on the screen, from the left, the letter that stands there.
  static std::u32string Shape(std::u32string_view letters);
  static std::vector<size_t> VisualOrder(std::u32string_view letters);
  static char32_t Mirrored(char32_t bracket);

  // It has joined forms, or it came out of `Fix`.
  static bool IsFixed(std::string_view text);
  static void ForgetFixed();

  static bool HasRightToLeftLetters(std::string_view text);
  static bool ContainsOnlyLatinOrNumbers(std::string_view text) {
    return !text.empty() && !HasRightToLeftLetters(text);
  }
  static bool IsLatinOrDigit(char32_t c);
  static bool IsLTRCharacter(char32_t c);
  static bool IsLTRString(std::string_view text);  // one such character is enough
};

}  // namespace game
