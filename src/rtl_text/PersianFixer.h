#pragma once

#include <string>
#include <string_view>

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

  static bool HasRightToLeftLetters(std::string_view text);
};

}  // namespace game
