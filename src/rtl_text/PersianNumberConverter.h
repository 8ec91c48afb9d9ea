#pragma once

#include <string>
#include <string_view>

namespace game {

// Persian texts show their numbers in Persian digits. Separators stay as they are.
class PersianNumberConverter {
 public:
  static std::string ConvertToPersianNumbers(std::string_view text);
  static std::string ConvertToEnglishNumbers(std::string_view text);
  static std::string AutoConvertPersianGameText(std::string_view text) {
    return ConvertToPersianNumbers(text);
  }
  // Only percentages, digits behind a Latin letter, and numbers that stand alone.
  static std::string ConvertSpecificPatterns(std::string_view text);
  static bool ContainsEnglishNumbers(std::string_view text);
};

}  // namespace game
