/*
 * Swaps the digits in a scene's Persian labels for Persian ones and sets up the rest of the
 * right-to-left handling. Initialize hooks PersianTextPreloader into text layout; Install creates
 * the one lasting manager, whose scene-load handler runs ProcessAllTextsOptimized over the active
 * labels. Letters are not joined here, and a text that PersianFixer has fixed is passed over.
 */
#include "rtl_text/UltimatePersianRTL.h"

#include <algorithm>

#include "engine/Utf8.h"
#include "engine/World.h"
#include "rtl_text/OldSystems.h"
#include "rtl_text/PersianFixer.h"
#include "rtl_text/PersianNumberConverter.h"
#include "rtl_text/PersianRTLOptimizer.h"
#include "rtl_text/PersianTextPreloader.h"
#include "rtl_text/PersianZWNJFixer.h"
#include "rtl_text/VerifyPersianRTL.h"

namespace game {
namespace {

// Names like "M4A1" and colours like "#204060" keep theirs.
std::string WithPersianDigits(std::string_view text) {
  // Each round copies the stretch before a run of Latin letters, digits and '#', then the run
  // itself, converted only if it is all digits. In "سلام 12 M4A1" the run "12" is converted and
  // "M4A1" kept; "12.5" is two runs, and its point is copied as it is.
  const auto isOfWord = [](char c) { return PersianFixer::IsLatinOrDigit(c) || c == '#'; };
  std::string converted;
  for (auto at = text.begin(); at != text.end();) {
    const auto begin = std::find_if(at, text.end(), isOfWord);
    const auto end = std::find_if_not(begin, text.end(), isOfWord);
    const std::string word(begin, end);
    const bool isNumber = word.find_first_not_of("0123456789") == word.npos;
    converted.append(at, begin);
    converted += isNumber ? PersianNumberConverter::AutoConvertPersianGameText(word) : word;
    at = end;
  }
  return converted;
}

}  // namespace

void UltimatePersianRTL::Initialize() { PersianTextPreloader::PreloadPersianProcessing(); }

// Old systems are switched off before the manager is created, and VerifySystem comes last because
// it reports whether the manager is there and alone. A second call returns at once while an
// instance exists.
void UltimatePersianRTL::Install() {
  if (Instance()) return;
  PersianRTLOptimizer::OptimizeOnLoad();
  DisableAllOldSystems();
  World::Current().Create("UltimatePersianRTL").Add<UltimatePersianRTL>();
  PersianRTLOptimizer::Initialize();
  PersianZWNJFixer::Initialize();
  VerifyPersianRTL::VerifySystem();
}

void UltimatePersianRTL::DisableAllOldSystems() {
  const OldSystems::Names names =
      OldSystems::With({"OptimizedPersianRTL", "InstantPersianFix", "ImprovedPersianRTL",
                        "SinglePersianRTLSystem", "InstantTextMonitor", "SimplePersianMonitor"},
                       OldSystems::With(OldSystems::Managers(), OldSystems::Monitors()));
  for (const Ref<Component>& old : OldSystems::Components(names)) OldSystems::SwitchOff(old);
}

void UltimatePersianRTL::AtCreation() {
  object().OutliveScenes();
  PreloadFont();
  world().sceneLoaded.Add(this, [](const std::string&) { ProcessAllTextsOptimized(); });
}

Asset<Font> UltimatePersianRTL::PreloadFont() {
  return World::Current().resources.Load<Font>("Lalezar");
}

bool UltimatePersianRTL::IsPersianActive() {
  const std::string language = World::Current().preferences.GetText("Language", "فارسی");
  return language == "فارسی" || language.find("Persian") != language.npos;
}

void UltimatePersianRTL::ProcessAllTextsOptimized() {
  if (!IsPersianActive()) return;
  for (const Ref<Label>& label : World::Current().FindAll<Label>())
    if (label->isActive()) ProcessTextOptimized(*label);
}

bool UltimatePersianRTL::ProcessTextOptimized(Label& label) {
  if (!ContainsPersianChars(label.text) || PersianFixer::IsFixed(label.text)) return false;
  // The argument is worked out before exchange writes, so the conversion reads the old text, and
  // the comparison below tells whether any digit changed.
  const std::string before = std::exchange(label.text, WithPersianDigits(label.text));
  return label.text != before;
}

void UltimatePersianRTL::ProcessTextManually(const Ref<Label>& label) {
  if (label && IsPersianActive()) ProcessTextOptimized(*label);
}

void UltimatePersianRTL::ClearCache() { PersianFixer::ForgetFixed(); }

bool UltimatePersianRTL::ContainsPersianChars(std::string_view text) {
  return std::ranges::any_of(CodePoints(text), PersianZWNJFixer::IsPersianChar);
}

std::string UltimatePersianRTL::RemovePipesBetweenPersianChars(std::string_view text) {
  return PersianZWNJFixer::RemovePipesBetweenPersianChars(text);
}

}  // namespace game
