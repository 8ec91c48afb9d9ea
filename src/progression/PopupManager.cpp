/*
 * Chooses the interface language at creation from the saved number, with Persian as the default.
 */
#include "progression/PopupManager.h"

#include "rtl_text/Localization.h"

namespace game {

void PopupManager::AtCreation() {
  object().OutliveScenes();
  constexpr int kPersian = static_cast<int>(Language::Persian);
  const int saved = world().preferences.GetInt(SaveLanguage, -1);
  if (saved < 0) world().preferences.Set(SaveLanguage, kPersian);
  // A saved number beyond the known languages gives Persian for this run but is left as saved.
  const bool isKnown = saved >= 0 && saved < kLanguageCount;
  Localization::language = static_cast<Language>(isKnown ? saved : kPersian);
}

}  // namespace game
