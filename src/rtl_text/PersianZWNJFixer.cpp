/*
 * Strips zero-width marks, and pipes between Persian letters, from labels whose text PersianFixer
 * has already fixed. One component that outlives scenes drives this through MonitorAndFix, at each
 * scene load and from a routine that ends at the first round with another language. The string
 * functions hold no state.
 */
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
  World::Current().ForEachActive(0, [](const SceneObject& object, int) {
    ForEachElement(object, [](Element& element) {
      Label* const label = dynamic_cast<Label*>(&element);
      if (label && ContainsZWNJOrPipe(label->text) && PersianFixer::IsFixed(label->text))
        FixTextZWNJ(label);
    });
    return 0;
  });
}

bool PersianZWNJFixer::MonitorAndFix() {
  if (!IsPersianActive()) return false;
  FixAllZWNJIssues();
  return true;
}

void PersianZWNJFixer::Initialize() {
  if (!Instance()) World::Current().Create("PersianZWNJFixer").Add<PersianZWNJFixer>();
}

void PersianZWNJFixer::AtCreation() {
  object().OutliveScenes();
  object().RunWhileHeld(true);
  world().sceneLoaded.Add(this, [](const std::string&) { MonitorAndFix(); });
}

void PersianZWNJFixer::AtStart() {
  if (IsPersianActive()) StartRoutine(KeepMonitoring());
}

Routine PersianZWNJFixer::KeepMonitoring() {
  constexpr float kInterval = 0.5f;  // s
  do {
    co_await Seconds(kInterval);
  } while (MonitorAndFix());
}

void PersianZWNJFixer::FixTextZWNJ(const Ref<Label>& label) {
  if (label) label->text = CleanZWNJ(label->text);
}

bool PersianZWNJFixer::ContainsZWNJOrPipe(std::string_view text) {
  return text.find("\u200C") != text.npos || text.find("\u200D") != text.npos ||
         text.find('|') != text.npos;
}

std::string PersianZWNJFixer::CleanZWNJ(std::string text) {
  ReplaceAll(text, "\u200C", "");
  ReplaceAll(text, "\u200D", "");
  // Pipes go last: in "ب", U+200C, "|", "ب" the pipe's left neighbour is the mark, so the pipe
  // would stay if the mark were still there.
  return RemovePipesBetweenPersianChars(text);
}

std::string PersianZWNJFixer::RemovePipesBetweenPersianChars(std::string_view text) {
  const std::u32string letters = CodePoints(text);
  std::string cleaned;
  for (size_t i = 0; i < letters.size(); ++i) {
    // Neighbours are read from the untouched text, so both pipes of "ب||ب" stay. A pipe at the
    // very end stays too: indexing a string at its size gives U+0000, which is not Persian.
    const bool parts = letters[i] == U'|' && i > 0 && IsPersianChar(letters[i - 1]) &&
                       IsPersianChar(letters[i + 1]);
    if (!parts) AppendUtf8(cleaned, letters[i]);
  }
  return cleaned;
}

// Whole blocks, so Persian digits such as U+06F1 and the comma U+060C count as well as letters.
bool PersianZWNJFixer::IsPersianChar(char32_t c) {
  return (c >= 0x0600 && c <= 0x06FF) || (c >= 0x0750 && c <= 0x077F) ||
         (c >= 0xFB50 && c <= 0xFDFF) || (c >= 0xFE70 && c <= 0xFEFF);
}

}  // namespace game
