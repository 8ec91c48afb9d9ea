/*
 * Turns one staged scene into a set of pictures, one for each pair of language and screen. Nothing
 * is staged while the album is filled: an entry builds its own session, runs `prepare` and shoots
 * when it is taken.
 */
#include "tools/pictures/FormPictures.h"

#include <stdexcept>

#include "progression/popups/PopupManager.h"
#include "rtl_text/Language.h"
#include "tools/Saves.h"
#include "tools/Screens.h"
#include "tools/ShownTexts.h"

namespace game {
namespace {

constexpr float kSettle = 0.6f;  // s until what has opened stands still

}  // namespace

void AddForm(Album& album, std::string_view name, const std::function<void(Session&)>& prepare) {
  for (int language = 0; language < kLanguageCount; ++language) {
    for (const Vec2 screen : kScreens) {
      const std::string file = Text(name, "-", kLanguageCodes[language], "-", screen.x, ".png");
      // Captures by copy, as the loop's variables and perhaps `prepare` are gone by the time the
      // picture is taken.
      album.push_back({file, [=](const std::filesystem::path& folder) {
                         Session session({.screen = screen});
                         // Set before `prepare` starts a scene, so the scene opens with them;
                         // `prepare` can still override both.
                         session.world().preferences.Set(PopupManager::SaveLanguage, language);
                         SetTutorialsDone(session.world(), true);
                         prepare(session);
                         session.Wait(kSettle);
                         // Shot before the check, so a picture with faulty texts is still there to
                         // look at.
                         session.Shoot(folder / file);
                         const std::string faults = FaultsOfTexts(session.world());
                         if (!faults.empty())
                           throw std::runtime_error("texts that are wrong:" + faults);
                       }});
    }
  }
}

}  // namespace game
