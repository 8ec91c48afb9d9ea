#include "rtl_text/UltimatePersianRTL.h"

#include <algorithm>
#include <cctype>

#include "engine/World.h"
#include "rtl_text/PersianFixer.h"
#include "rtl_text/PersianNumberConverter.h"

namespace game {
namespace {

// A Latin name stays on one line. Broken, it would show its last word first.
void KeepNamesWhole(std::string& line) {
  const auto isLatin = [](unsigned char c) { return std::isalnum(c); };
  for (size_t i = 1; i + 1 < line.size(); ++i)
    if (line[i] == ' ' && isLatin(line[i - 1]) && isLatin(line[i + 1]))
      line.replace(i, 1, "\u00A0");
}

// Lam and the alef behind it are one letter to the eye.
void JoinLamAlef(std::string& line) {
  ReplaceAll(line, "\uFE8E\uFEDF", "\uFEFB");
  ReplaceAll(line, "\uFE8E\uFEE0", "\uFEFC");
  ReplaceAll(line, "\uFE82\uFEDF", "\uFEF5");
  ReplaceAll(line, "\uFE82\uFEE0", "\uFEF6");
}

std::string FixLine(std::string line) {
  constexpr std::string_view kArabicMark = "\u061C";
  constexpr std::string_view kJoiner = "\u200D";
  // Lets a bracket between a number and a Latin name run with the Persian words.
  for (const char* bracket : {"(", ")", "[", "]", "{", "}", "«", "»"})
    ReplaceAll(line, bracket, Text(bracket, kArabicMark));
  line = PersianFixer::Fix(line);
  ReplaceAll(line, kArabicMark, "");
  ReplaceAll(line, kJoiner, "");
  JoinLamAlef(line);
  KeepNamesWhole(line);
  return UltimatePersianRTL::IsPersianActive()
             ? PersianNumberConverter::ConvertToPersianNumbers(line)
             : line;
}

}  // namespace

void UltimatePersianRTL::Initialize() { TextLayout::toVisual = ToVisual; }

VisualText UltimatePersianRTL::ToVisual(const std::string& text) {
  VisualText visual;
  for (size_t begin = 0, end = 0; end < text.size(); begin = end + 1) {
    end = std::min(text.find('\n', begin), text.size());
    const std::string line = text.substr(begin, end - begin);
    const bool isPersian = PersianFixer::HasRightToLeftLetters(line);
    if (begin > 0) visual.letters += '\n';
    visual.letters += isPersian ? FixLine(line) : line;
    visual.isRightToLeft |= isPersian;
  }
  return visual;
}

bool UltimatePersianRTL::IsPersianActive() {
  const std::string language = World::Current().preferences.GetText("Language", "فارسی");
  return language == "فارسی" || language.find("Persian") != language.npos;
}

}  // namespace game
