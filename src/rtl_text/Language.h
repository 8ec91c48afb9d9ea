#pragma once

#include <boost/describe/enum.hpp>
#include <cstdint>
#include <string_view>

namespace game {

// The languages of the interface, in the order of the table's columns.
enum class Language : std::int32_t {
  English,
  TiengViet,
  Indonesia,
  BoDaoNha,   // Portuguese
  TayBanNha,  // Spanish
  ThaiLan,
  Nga,  // Russian
  Persian,
};
BOOST_DESCRIBE_ENUM(Language, English, TiengViet, Indonesia, BoDaoNha, TayBanNha, ThaiLan, Nga,
                    Persian)

constexpr int kLanguageCount = 8;
constexpr std::string_view kLanguageNames[kLanguageCount] = {
    "English", "Tiếng Việt", "Bahasa Indonesia", "Português",
    "Español", "ภาษาไทย",    "Русский",          "فارسی"};
constexpr std::string_view kLanguageCodes[kLanguageCount] = {"en", "vi", "id", "pt",
                                                             "es", "th", "ru", "fa"};

// By its code of two letters; throws `invalid_argument` if the interface does not speak it.
Language LanguageOfCode(std::string_view code);

}  // namespace game
