#include "rtl_text/PersianTextPreloader.h"

#include <algorithm>
#include <vector>

#include "engine/Utf8.h"
#include "rtl_text/PersianFixer.h"
#include "rtl_text/PersianNumberConverter.h"

namespace game {
namespace {

constexpr char32_t kArabicMark = 0x061C;
constexpr char32_t kJoiner = 0x200D;
constexpr char32_t kNoBreakSpace = 0x00A0;
constexpr std::u32string_view kColorStart = U"<color=";
constexpr std::u32string_view kColorEnd = U"</color>";

// A line without its colour tags, and beside each letter the tag that holds for it.
struct Line {
  std::u32string letters;
  std::vector<std::u32string_view> tags;

  void Add(char32_t letter, std::u32string_view tag) {
    letters += letter;
    tags.push_back(tag);
  }
};

// A colour may go on in the next line: `open` keeps those that have not ended.
Line TakeTags(std::u32string_view text, std::vector<std::u32string_view>& open) {
  Line line;
  while (!text.empty()) {
    size_t length = 1;
    if (text.starts_with(kColorStart) && text.find(U'>') != text.npos) {
      length = text.find(U'>') + 1;
      open.push_back(text.substr(0, length));
    } else if (text.starts_with(kColorEnd)) {
      length = kColorEnd.size();
      if (!open.empty()) open.pop_back();
    } else {
      line.Add(text.front(), open.empty() ? U"" : open.back());
    }
    text.remove_prefix(length);
  }
  return line;
}

Line Shaped(const Line& typed) {
  Line line;
  const std::u32string forms = PersianFixer::Shape(typed.letters);
  for (size_t i = 0; i < forms.size(); ++i) {
    if (forms[i] == 0 || forms[i] == kJoiner) continue;
    line.Add(forms[i], typed.tags[i]);
    // Lets a bracket between a number and a Latin name run with the Persian words.
    if (PersianFixer::Mirrored(forms[i]) != forms[i]) line.Add(kArabicMark, typed.tags[i]);
  }
  return line;
}

// What tells its order: numbers with separators stay whole in either kind of digits, and so do a
// count, "1/3", a stage, "1 - 4", and a sum, "1 + 4".
std::u32string PlainForm(const Line& shaped) {
  std::u32string plain =
      CodePoints(PersianNumberConverter::ConvertToEnglishNumbers(Utf8(shaped.letters)));
  std::ranges::replace(plain, U'/', U':');
  const auto isDigit = [&](size_t at) {
    return at < plain.size() && U'0' <= plain[at] && plain[at] <= U'9';
  };
  for (const std::u32string_view sign : {U" - ", U" + "})
    for (size_t at = 0; (at = plain.find(sign, at)) != plain.npos; at += sign.size())
      if (isDigit(at - 1) && isDigit(at + sign.size())) plain.replace(at, sign.size(), U"000");
  return plain;
}

Line Turned(const Line& shaped) {
  const std::u32string plain = PlainForm(shaped);
  Line line;
  for (const size_t i : PersianFixer::VisualOrder(plain)) {
    if (plain[i] == kArabicMark) continue;
    // A Latin name stays on one line. Broken, it would show its last word first.
    const bool isInName = plain[i] == U' ' && i > 0 && PersianFixer::IsLatinOrDigit(plain[i - 1]) &&
                          PersianFixer::IsLatinOrDigit(plain[i + 1]);
    line.Add(isInName ? kNoBreakSpace : PersianFixer::Mirrored(shaped.letters[i]), shaped.tags[i]);
  }
  return line;
}

std::string WithTags(const Line& line) {
  std::u32string text;
  for (size_t i = 0; i < line.letters.size(); ++i) {
    const std::u32string_view tag = line.tags[i];
    if (i == 0 || line.tags[i - 1] != tag) text += tag;
    text += line.letters[i];
    if (!tag.empty() && (i + 1 == line.tags.size() || line.tags[i + 1] != tag)) text += kColorEnd;
  }
  return Utf8(text);
}

// Lam and the alef behind it are one letter to the eye.
void JoinLamAlef(std::string& line) {
  ReplaceAll(line, "\uFE8E\uFEDF", "\uFEFB");
  ReplaceAll(line, "\uFE8E\uFEE0", "\uFEFC");
  ReplaceAll(line, "\uFE82\uFEDF", "\uFEF5");
  ReplaceAll(line, "\uFE82\uFEE0", "\uFEF6");
}

}  // namespace

VisualText PersianTextPreloader::PreProcessTexts(const std::string& text) {
  if (!PersianFixer::HasRightToLeftLetters(text)) return {text};
  VisualText visual{.isRightToLeft = true};
  if (PersianFixer::IsFixed(text)) {
    visual.letters = text;
  } else {
    const std::u32string codes = CodePoints(text);
    std::vector<std::u32string_view> open;
    for (size_t begin = 0, end = 0, number = 0; end < codes.size(); begin = end + 1, ++number) {
      end = std::min(codes.find(U'\n', begin), codes.size());
      const Line line = TakeTags(std::u32string_view(codes).substr(begin, end - begin), open);
      const bool isPersian = PersianFixer::HasRightToLeftLetters(Utf8(line.letters));
      if (!isPersian) visual.otherWay.push_back(number);
      if (begin > 0) visual.letters += '\n';
      visual.letters += WithTags(isPersian ? Turned(Shaped(line)) : line);
    }
  }
  JoinLamAlef(visual.letters);
  return visual;
}

bool PersianTextPreloader::NeedsPersianFix(std::string_view text) {
  return std::ranges::any_of(CodePoints(text), [](char32_t c) {
    return (c >= 0x0600 && c <= 0x06FF) || (c >= 0x0750 && c <= 0x077F);
  });
}

bool PersianTextPreloader::HasPresentationForms(std::string_view text) {
  // UTF-8 sorts as its characters do, and each of these takes three bytes.
  for (size_t i = 0; i + 3 <= text.size(); ++i) {
    const std::string_view c = text.substr(i, 3);
    if ((c >= "\uFB50" && c <= "\uFDFF") || (c >= "\uFE70" && c <= "\uFEFF")) return true;
  }
  return false;
}

}  // namespace game
