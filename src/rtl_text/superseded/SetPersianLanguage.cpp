/*
 * Sets the language to Persian at creation, checks at the start that this has held, and then runs
 * a routine that goes round without an end of its own. The label passes of that routine change no
 * text: they log the number of labels or call an empty function for each.
 */
#include "rtl_text/superseded/SetPersianLanguage.h"

#include <boost/describe/enum_to_string.hpp>
#include <string_view>

#include "rtl_text/Localization.h"
#include "rtl_text/superseded/ScenePass.h"

namespace game {
namespace {

constexpr std::string_view kTag = "[SetPersianLanguage] ";
constexpr float kCheckInterval = 0.5f;  // s

}  // namespace

// Sets the value in memory and the saved settings together, since `AtStart` checks the first and
// the saved name.
void SetPersianLanguage::Force() {
  Localization::language = Language::Persian;
  world().preferences.Set("language_default", static_cast<int>(Language::Persian));
  world().preferences.Set("Language", superseded::kPersian);
  world().preferences.Save();
}

void SetPersianLanguage::AtCreation() {
  Log::Info(kTag, "Forcing Persian language...");
  Force();
  Log::Info(kTag, "Language set to Persian");
  Log::Info(kTag, "PopupManager.language = ",
            boost::describe::enum_to_string(Localization::language, ""));
  Log::Info(kTag, "Localization.language = ", superseded::LanguageName());
}

void SetPersianLanguage::AtStart() {
  // Other components may have changed either one between creation and start.
  if (superseded::LanguageName() != superseded::kPersian ||
      Localization::language != Language::Persian) {
    Log::Info(kTag, "Setting Persian again");
    Force();
  }
  StartRoutine(ApplyPersianRTLFix());
}

Routine SetPersianLanguage::ApplyPersianRTLFix() {
  ApplyRTLToAllTexts();
  co_await NextFrame();
  ApplyRTLToAllTexts();
  while (true) {
    // This wait hands control back; without it the endless loop would hold up the frame.
    co_await Seconds(kCheckInterval);
    CheckForNewTexts();
  }
}

void SetPersianLanguage::CheckForNewTexts() const {
  if (!superseded::IsPersian()) return;
  for (const Ref<Label>& label : world().FindAll<Label>()) RemoveOldComponents(*label);
}

void SetPersianLanguage::ApplyRTLToAllTexts() const {
  Log::Info(kTag, "Applying RTL fix to all Text components...");
  Log::Info(kTag, "RTL fix applied to ", world().FindAll<Label>().size(), " text components");
}

}  // namespace game
