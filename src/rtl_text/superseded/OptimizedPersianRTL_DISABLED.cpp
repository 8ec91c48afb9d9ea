/*
 * Fixes Persian text in the active labels once per scene load, with no monitor or routine after
 * it, so text written later waits for the next load. OnSceneLoaded checks the language,
 * ProcessAllTextsImmediate picks the labels, and FixPersianText hands each text to PersianFixer
 * through FixOnce. WhenChosen switches off the older systems.
 */
#include "rtl_text/superseded/OptimizedPersianRTL_DISABLED.h"

#include <utility>

#include "rtl_text/OldSystems.h"
#include "rtl_text/PersianFixer.h"
#include "rtl_text/VerifyPersianRTL.h"

namespace game {
namespace {

constexpr std::string_view kTag = "[OptimizedPersianRTL] ";

}  // namespace

void OptimizedPersianRTL_DISABLED::WhenChosen() {
  // The flag is static, so a later instance does not search for old systems again, even when the
  // first is gone.
  if (!std::exchange(oldSystemsDisabled_, true)) DisableOldSystems();
}

void OptimizedPersianRTL_DISABLED::DisableOldSystems() {
  const OldSystems::Names names = OldSystems::With(
      {"ImprovedPersianRTL", "SinglePersianRTLSystem", "SimplePersianMonitor", "InstantPersianFix"},
      OldSystems::With(OldSystems::Managers(), OldSystems::Monitors()));
  for (const Ref<Component>& old :
       OldSystems::Components(names, OldSystems::Match::Whole, SceneObject::Reach::Active)) {
    if (old) Log::Info(kTag, "Disabled ", old->type().name);
    OldSystems::SwitchOff(old);
  }
}

void OptimizedPersianRTL_DISABLED::OnSceneLoaded(const std::string& scene) {
  const std::string language = superseded::LanguageName();
  // Either spelling of the language will do; the pass is skipped only if the name contains
  // neither.
  if (language.find(superseded::kPersian) == language.npos &&
      language.find("Persian") == language.npos)
    return;
  Log::Info(kTag, "Processing scene: ", scene);
  ProcessAllTextsImmediate();
}

void OptimizedPersianRTL_DISABLED::ProcessAllTextsImmediate() {
  int count = 0;
  for (const Ref<Label>& label : World::Current().FindAll<Label>()) {
    if (!label->isActive() || !ContainsAnyPersianChar(label->text)) continue;
    ProcessSingleTextFast(*label);
    ++count;
  }
  Log::Info(kTag, "Processed ", count, " Persian texts");
}

// Does not test the text itself: ProcessAllTextsImmediate has already looked for Persian letters.
void OptimizedPersianRTL_DISABLED::ProcessSingleTextFast(Label& label) {
  label.text = FixPersianText(label.text);
}

std::string OptimizedPersianRTL_DISABLED::FixPersianText(const std::string& text) {
  return superseded::FixOnce(text, PersianFixer::Fix);
}

bool OptimizedPersianRTL_DISABLED::ContainsAnyPersianChar(std::string_view text) {
  return VerifyPersianRTL::HasPersian(text);
}

}  // namespace game
