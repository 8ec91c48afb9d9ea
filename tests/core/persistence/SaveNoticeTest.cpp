/*
 * Starts the game with one save marked as set aside, closes the dialog that tells of it, and
 * checks that no such dialog comes up after a restart.
 */
#include <gtest/gtest.h>

#include "tools/Session.h"

namespace game {
namespace {

TEST(SaveNoticeTest, ASaveThatWasSetAsideIsToldOfOnce) {
  Session session;
  session.world().preferences.Set("saves.set_aside", 1);
  session.Start("Menu");
  ASSERT_TRUE(session.WaitUntil([&] { return !!session.Find("Dialog/Window/One/Ok"); }, 3));
  session.Click("Dialog/Window/One/Ok");  // a new player's tutorial lies behind it
  EXPECT_TRUE(session.WaitUntil([&] { return !session.Find("Dialog/Window/One/Ok"); }, 3));
  session.Restart("Menu");
  EXPECT_FALSE(session.WaitUntil([&] { return !!session.Find("Dialog/Window/One/Ok"); }, 3));
}

}  // namespace
}  // namespace game
