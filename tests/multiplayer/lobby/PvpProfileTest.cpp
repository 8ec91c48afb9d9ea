/*
 * Checks that impossible values do not reach the stored profile: a country code of -1 leaves 12 in
 * place, a streak cannot jump from 4 to 12, and a negative streak or score becomes 0.
 */
#include "multiplayer/lobby/PvpProfile.h"

#include "tests/core/persistence/SavedGameTest.h"

namespace game {
namespace {

using PvpProfileTest = SavedGameTest;

TEST_F(PvpProfileTest, MatchRecordsIgnoreWhatCannotBe) {
  PvpProfile& player = *ProfileManager::pvpProfile;
  player.SetCountryCode(12);
  player.SetCountryCode(-1);
  EXPECT_EQ(player.CountryCode(), 12);
  player.SetWinStreak(4);
  player.SetWinStreak(12);
  EXPECT_EQ(player.WinStreak(), 4);
  player.SetWinStreak(-3);
  EXPECT_EQ(player.WinStreak(), 0);
  player.Score.setValue(-20);
  EXPECT_EQ(player.Score, 0);
}

}  // namespace
}  // namespace game
