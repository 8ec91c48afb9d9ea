#pragma once

#include <gmock/gmock.h>

#include "progression/popups/PopupManager.h"
#include "tools/Saves.h"
#include "tools/Session.h"

namespace game {

// The main menu of a new player who needs no tutorials, with its videos loaded.
class MenuPopupTest : public testing::Test {
 protected:
  static constexpr float kOpening = 0.3f;  // s until a window stands still
  static constexpr float kVideo = 5.1f;    // s

  MenuPopupTest() {
    SetTutorialsDone(session.world(), true);
    session.Start("Menu");
    session.Wait(2);
  }
  ~MenuPopupTest() override { EXPECT_EQ(Log::guardsCaught, caughtBefore_); }

  static PopupManager& Popups() { return *PopupManager::Instance(); }
  static int Gold() { return PopupManager::Owned(Item::Gold); }
  void Click(std::string_view path) {
    session.Wait(kOpening);
    session.Click(path);
  }
  void Back() {
    session.Press(Key::Back);
    session.Frame();
  }

  const int caughtBefore_ = Log::guardsCaught;
  Session session;
};

}  // namespace game
