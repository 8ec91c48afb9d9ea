/*
 * Turns the notes that the preferences leave about failed saves into warnings. Each frame outside
 * a fight looks for them and opens one dialog at most, so a second note waits for a later frame.
 */
#include "core/persistence/SaveNotice.h"

#include "engine/World.h"
#include "gameplay/GameState.h"
#include "progression/popups/Dialog2.h"
#include "progression/popups/PopupManager.h"
#include "rtl_text/Localization.h"

namespace game {
namespace {

// What `Preferences` notes of itself.
constexpr struct {
  std::string_view key;
  Localization0 text;
} kNotices[] = {{"saves.set_aside", Localization0::Save_Was_Damaged},
                {"saves.unwritten", Localization0::Cannot_Save_Game}};

}  // namespace

void SaveNotice::EachFrame() {
  PopupManager& popups = *PopupManager::Instance();
  if (!popups.mCanvas || IsGameRunning()) return;  // a fight is not disturbed
  for (size_t i = 0; i < isTold_.size(); ++i) {
    const auto& [key, text] = kNotices[i];
    if (!world().preferences.Has(key)) continue;
    world().preferences.Delete(key);
    // The note is already deleted here, so one that comes back after being told is dropped
    // silently.
    if (std::exchange(isTold_[i], true)) continue;
    return popups.ShowDialog({}, Dialog2::kMessage, GetText(text), GetText(Localization0::Warning));
  }
}

}  // namespace game
