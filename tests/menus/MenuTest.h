#pragma once

#include <gmock/gmock.h>

#include "core/persistence/ProfileManager.h"
#include "engine/ui/Label.h"
#include "progression/popups/PopupManager.h"
#include "tests/engine/CleanLog.h"
#include "tools/Saves.h"
#include "tools/Session.h"

namespace game {

// The whole game in English, for a player who knows the menus. Nothing may be logged as an error.
class MenuTest : public testing::Test {
 protected:
  MenuTest() {
    session.world().preferences.Set(PopupManager::SaveLanguage, 0);
    SetTutorialsDone(session.world(), true);
  }

  // Each when it has come to rest.
  void Click(std::initializer_list<std::string_view> buttons) {
    for (const std::string_view button : buttons) {
      session.Wait(0.5f);
      session.Click(button);
    }
    session.Wait(0.1f);
  }
  void Back() {
    session.Press(Key::Back);
    session.Wait(0.1f);
  }
  std::string Scene() { return session.world().sceneName(); }
  bool Shows(std::string_view text) {
    return std::ranges::any_of(session.world().FindAll<Label>(),
                               [text](const Ref<Label>& label) { return label->text == text; });
  }
  static int Gold() { return PopupManager::Owned(Item::Gold); }

  Session session;

 private:
  const CleanLog cleanLog_{Log::Level::Error};
};

}  // namespace game
