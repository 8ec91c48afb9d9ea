/*
 * Logs how the right-to-left text setup stands. VerifySystem is static and looks for the manager
 * and for rivals that are still active. A component placed in a scene counts, two seconds after
 * its start, the Persian labels and how many of them have the right font.
 */
#include "rtl_text/VerifyPersianRTL.h"

#include <algorithm>

#include "engine/Utf8.h"
#include "engine/World.h"
#include "rtl_text/OldSystems.h"
#include "rtl_text/PersianRTLOptimizer.h"
#include "rtl_text/PersianTextPreloader.h"

namespace game {

void VerifyPersianRTL::VerifySystem() {
  // Without the manager the check ends here, and rivals are not looked for.
  if (!PersianRTLOptimizer::IsRTLSystemHealthy())
    return Log::Error("[VerifyPersianRTL] ❌ UltimatePersianRTL not found!");
  Log::Info("[VerifyPersianRTL] ✅ UltimatePersianRTL is active");
  bool isAlone = true;
  for (const Ref<Component>& old : OldSystems::Components(OldSystems::With(
           {"ImprovedPersianRTL", "SinglePersianRTLSystem"}, OldSystems::Managers()))) {
    if (!old->isActive()) continue;
    Log::Warning("[VerifyPersianRTL] ⚠️ Old system still active: ", old->type().name);
    isAlone = false;
  }
  if (isAlone) Log::Info("[VerifyPersianRTL] ✅ Only UltimatePersianRTL is active - No conflicts!");
}

// The main Arabic block and the presentation forms both count, so a text is recognised before and
// after its letters are joined.
bool VerifyPersianRTL::HasPersian(std::string_view text) {
  const auto isArabic = [](char32_t c) { return c >= 0x0600 && c <= 0x06FF; };
  return std::ranges::any_of(CodePoints(text), isArabic) ||
         PersianTextPreloader::HasPresentationForms(text);
}

void VerifyPersianRTL::AtStart() {
  constexpr float kSettleTime = 2;  // s
  After(kSettleTime, [this] { CheckFonts(); });
}

void VerifyPersianRTL::CheckFonts() const {
  int texts = 0;
  int right = 0;
  for (const Ref<Label>& label : world().FindAll<Label>()) {
    if (!HasPersian(label->text)) continue;
    ++texts;
    // A label with no font set counts as right and gets no warning.
    if (!label->font || label->font == UltimatePersianRTL::PreloadFont()) {
      ++right;
    } else {
      Log::Warning("[VerifyPersianRTL] Text '", label->object().name,
                   "' doesn't have Lalezar font");
    }
  }
  Log::Info("[VerifyPersianRTL] Persian texts: ", texts, ", Correctly formatted: ", right);
}

}  // namespace game
