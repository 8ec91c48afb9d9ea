#include "tools/pictures/FormPictures.h"

#include <stdexcept>

#include "engine/ui/Label.h"
#include "progression/popups/PopupManager.h"
#include "rtl_text/Language.h"
#include "tools/Saves.h"
#include "tools/Screens.h"

namespace game {
namespace {

constexpr std::pair<Language, std::string_view> kLanguages[] = {{Language::Persian, "fa"},
                                                                {Language::English, "en"}};
constexpr float kSettle = 0.6f;  // s until what has opened stands still

void CheckTexts(World& world) {
  std::string faults;
  for (const Ref<Label>& label : world.FindAll<Label>())
    if (label->isActive() && !label->text.empty() && !label->Fits())
      faults += Text("\n  ", label->object().Path(), ": ", label->text);
  if (!faults.empty()) throw std::runtime_error("texts do not fit their labels:" + faults);
}

}  // namespace

void ShootForm(const std::filesystem::path& folder, std::string_view only, std::string_view name,
               const std::function<void(Session&)>& prepare) {
  for (const auto& [language, code] : kLanguages) {
    for (const Vec2 screen : kScreens) {
      const std::string file = Text(name, "-", code, "-", screen.x, ".png");
      if (file.find(only) == file.npos) continue;
      Guarded(file, [&] {
        Session session({.screen = screen});
        session.world().preferences.Set(PopupManager::SaveLanguage, static_cast<int>(language));
        SetTutorialsDone(session.world(), true);
        prepare(session);
        session.Wait(kSettle);
        session.Shoot(folder / file);
        CheckTexts(session.world());
      });
    }
  }
}

}  // namespace game
