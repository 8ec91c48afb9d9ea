#include "rtl_text/PersianZWNJFixer.h"

#include "engine/Utf8.h"
#include "engine/World.h"
#include "rtl_text/PersianFixer.h"
#include "rtl_text/UltimatePersianRTL.h"

namespace game {

bool PersianZWNJFixer::IsPersianActive() {
  return UltimatePersianRTL::IsPersianActive() ||
         World::Current().preferences.GetText("Language").find("Farsi") != std::string::npos;
}

void PersianZWNJFixer::FixAllZWNJIssues() {
  for (const Ref<Label>& label : World::Current().FindAll<Label>())
    if (ContainsZWNJOrPipe(label->text) && PersianFixer::IsFixed(label->text)) FixTextZWNJ(label);
}

void PersianZWNJFixer::MonitorAndFix() {
  if (IsPersianActive()) FixAllZWNJIssues();
}

void PersianZWNJFixer::FixTextZWNJ(const Ref<Label>& label) {
  if (label) label->text = CleanZWNJ(label->text);
}

bool PersianZWNJFixer::ContainsZWNJOrPipe(std::string_view text) {
  return CodePoints(text).find_first_of(U"\u200C\u200D|") != std::u32string::npos;
}

std::string PersianZWNJFixer::CleanZWNJ(std::string text) {
  ReplaceAll(text, "\u200C", "");
  ReplaceAll(text, "\u200D", "");
  return RemovePipesBetweenPersianChars(text);
}

std::string PersianZWNJFixer::RemovePipesBetweenPersianChars(std::string_view text) {
  const std::u32string letters = CodePoints(text);
  std::string cleaned;
  for (size_t i = 0; i < letters.size(); ++i) {
    const bool parts = letters[i] == U'|' && i > 0 && IsPersianChar(letters[i - 1]) &&
                       IsPersianChar(letters[i + 1]);
    if (!parts) AppendUtf8(cleaned, letters[i]);
  }
  return cleaned;
}

bool PersianZWNJFixer::IsPersianChar(char32_t c) {
  return (c >= 0x0600 && c <= 0x06FF) || (c >= 0x0750 && c <= 0x077F) ||
         (c >= 0xFB50 && c <= 0xFDFF) || (c >= 0xFE70 && c <= 0xFEFF);
}

}  // namespace game
