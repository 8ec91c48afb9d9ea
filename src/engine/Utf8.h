#pragma once

#include <string>
#include <string_view>

namespace engine {

// Texts are UTF-8. Whoever looks at single characters takes them apart and joins them again here.
// Bytes that are no UTF-8 become U+FFFD, one each.
std::u32string CodePoints(std::string_view text);
std::string Utf8(std::u32string_view codePoints);
void AppendUtf8(std::string& out, char32_t codePoint);

// In capitals, also in alphabets other than the Latin one.
std::string UpperCase(std::string_view text);

// Some stored formats count in 16-bit units.
std::u16string Utf16(std::string_view text);
std::string Utf8(std::u16string_view units);

}  // namespace engine
