/*
 * Converts text between UTF-8 bytes, code points and UTF-16 units. DecodeFirst reads one character
 * off the front of a text, CodePoints repeats it to the end, and UpperCase and Utf16 start from
 * that result. AppendUtf8 is the step back to bytes, on which both Utf8 overloads rest. Malformed
 * input does not stop a conversion: a bad byte or half a surrogate pair becomes U+FFFD.
 */
#include "engine/Utf8.h"

#include <clocale>
#include <cwctype>

namespace engine {
namespace {

constexpr char32_t kReplacement = 0xFFFD;

struct Decoded {
  char32_t codePoint;
  size_t length;  // bytes
};

// `text` must not be empty, as the lead byte is read before any length is checked. A bad sequence
// gives length 1, so decoding resumes at the very next byte.
Decoded DecodeFirst(std::string_view text) {
  const auto byte = [text](size_t i) { return static_cast<unsigned char>(text[i]); };
  const unsigned char lead = byte(0);
  if (lead < 0x80) return {lead, 1};
  const size_t length = lead >= 0xF0 ? 4 : lead >= 0xE0 ? 3 : 2;
  constexpr char32_t kSmallest[] = {0, 0, 0x80, 0x800,
                                    0x10000};  // by length; less is an overlong form
  if (lead < 0xC0 || lead >= 0xF8 || text.size() < length) return {kReplacement, 1};
  // The mask strips the length bits from the lead: E2 82 AC has length 3, keeps 2, then grows to
  // 0x82 and 0x20AC.
  char32_t codePoint = lead & (0x7F >> length);
  for (size_t i = 1; i < length; ++i) {
    if ((byte(i) & 0xC0) != 0x80) return {kReplacement, 1};
    codePoint = codePoint << 6 | (byte(i) & 0x3F);
  }
  const bool isSurrogate = codePoint >= 0xD800 && codePoint < 0xE000;
  if (codePoint < kSmallest[length] || codePoint > 0x10FFFF || isSurrogate)
    return {kReplacement, 1};
  return {codePoint, length};
}

}  // namespace

std::u32string CodePoints(std::string_view text) {
  std::u32string out;
  // A code point takes at least one byte, so this is always enough.
  out.reserve(text.size());
  while (!text.empty()) {
    const Decoded first = DecodeFirst(text);
    out += first.codePoint;
    text.remove_prefix(first.length);
  }
  return out;
}

void AppendUtf8(std::string& out, char32_t codePoint) {
  const auto tail = [&](int shift) {
    out += static_cast<char>(0x80 | (codePoint >> shift & 0x3F));
  };
  if (codePoint < 0x80) {
    out += static_cast<char>(codePoint);
  } else if (codePoint < 0x800) {
    out += static_cast<char>(0xC0 | codePoint >> 6);
    tail(0);
  } else if (codePoint < 0x10000) {
    out += static_cast<char>(0xE0 | codePoint >> 12);
    tail(6);
    tail(0);
  } else {
    out += static_cast<char>(0xF0 | codePoint >> 18);
    tail(12);
    tail(6);
    tail(0);
  }
}

std::string Utf8(std::u32string_view codePoints) {
  std::string out;
  out.reserve(codePoints.size() * 2);
  for (const char32_t codePoint : codePoints) AppendUtf8(out, codePoint);
  return out;
}

std::string UpperCase(std::string_view text) {
  // Made once and kept for later calls. If the platform has no such locale, the letters keep their
  // case.
  static const locale_t kUnicode = newlocale(LC_CTYPE_MASK, "C.UTF-8", nullptr);
  std::u32string letters = CodePoints(text);
  if (kUnicode)
    for (char32_t& letter : letters) letter = towupper_l(static_cast<wint_t>(letter), kUnicode);
  return Utf8(letters);
}

std::u16string Utf16(std::string_view text) {
  std::u16string units;
  for (const char32_t codePoint : CodePoints(text)) {
    // 0xD7C0 is 0xD800 less 0x10000 >> 10, which saves a subtraction: U+1F600 gives 0xD83D here
    // and 0xDE00 below.
    if (codePoint >= 0x10000) units += static_cast<char16_t>(0xD7C0 + (codePoint >> 10));
    units += static_cast<char16_t>(codePoint >= 0x10000 ? 0xDC00 | (codePoint & 0x3FF) : codePoint);
  }
  return units;
}

std::string Utf8(std::u16string_view units) {
  std::string out;
  for (size_t i = 0; i < units.size(); ++i) {
    const bool isHigh = (units[i] & 0xFC00) == 0xD800;
    if (isHigh && i + 1 < units.size() && (units[i + 1] & 0xFC00) == 0xDC00) {
      AppendUtf8(out, 0x10000 + ((units[i] & 0x3FF) << 10) + (units[i + 1] & 0x3FF));
      ++i;
    } else {
      AppendUtf8(out, (units[i] & 0xF800) == 0xD800 ? kReplacement : units[i]);
    }
  }
  return out;
}

}  // namespace engine
