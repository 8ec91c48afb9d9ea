#pragma once

#include <string>
#include <string_view>

namespace game {

// Persian texts show their numbers in Persian digits. Separators stay as they are.
class PersianNumberConverter {
 public:
  static std::string ConvertToPersianNumbers(std::string_view text);
  static std::string ConvertToEnglishNumbers(std::string_view text);
  static bool ContainsEnglishNumbers(std::string_view text);
};

}  // namespace game
