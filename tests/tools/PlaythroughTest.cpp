/*
 * Plays whole levels with a scripted player and checks the score, that equal seeds give equal
 * games, and that restarts do not pile up memory. Each call of Play builds its own Playthrough,
 * whereas the memory test restarts a single one. Around every test the fixture compares the count
 * of caught guard failures.
 */
#include "tools/Playthrough.h"

#include <gtest/gtest.h>
#include <malloc.h>

#include "AllComponents.h"
#include "tools/ScriptedPlayer.h"

namespace game {
namespace {

class PlaythroughTest : public testing::TestWithParam<const char*> {
 protected:
  static void SetUpTestSuite() { AddAllComponents(); }
  // The counter runs on through the whole program, so only its growth during a test matters.
  // Failures caught by a guard do not stop a game and would otherwise go unnoticed.
  void SetUp() override { failuresBefore_ = Log::guardsCaught; }
  void TearDown() override { EXPECT_EQ(Log::guardsCaught, failuresBefore_); }

  static Playthrough::Score Play(const char* level, std::shared_ptr<InputSource> player,
                                 std::uint64_t seed = 1) {
    return Playthrough(seed, std::move(player)).Play(level);
  }

 private:
  int failuresBefore_ = 0;
};

// Clumsy as he is, he may need a second or a third try.
TEST_P(PlaythroughTest, IsWonByThePlayerAndLostByOneWhoStandsStill) {
  Playthrough::Score score;
  std::uint64_t seed = 0;
  // Tries seeds 1 to 3 and stops at the first win, so seed is afterwards the one that gave this
  // score and can be used to repeat it.
  while (score.state != EGamePlay::WIN && seed < 3)
    score = Play(GetParam(), std::make_shared<ScriptedPlayer>(), ++seed);
  EXPECT_EQ(score.state, EGamePlay::WIN);
  EXPECT_GT(score.kills, 0);
  EXPECT_TRUE(score.stars[0]);
  EXPECT_EQ(score, Play(GetParam(), std::make_shared<ScriptedPlayer>(), seed));
  EXPECT_EQ(Play(GetParam(), nullptr).state, EGamePlay::LOST);
}
INSTANTIATE_TEST_SUITE_P(Campaign, PlaythroughTest,
                         testing::Values("Level 0", "Level 1", "Level 2"));

// Written with TEST_F because it runs once, without a level from the suite; GetParam must not be
// called here.
TEST_F(PlaythroughTest, RestartsInAFightLeaveNothingBehind) {
  Playthrough game(/*seed=*/1, std::make_shared<ScriptedPlayer>());
  const auto usedAfter = [&game](int restarts) {
    for (int i = 0; i < restarts; ++i) {
      game.Start("Level 0");
      for (int frame = 0; frame < 20 * 60; ++frame) game.Frame();
    }
    // Bytes that malloc has handed out and not got back, as glibc counts them.
    return mallinfo2().uordblks;
  };
  const size_t before = usedAfter(6);  // by then most lists have grown
  constexpr size_t kSlack = 100'000;   // bytes: lists that grew to the fullest fight so far
  // Ten more restarts may add 100,000 bytes in all, so a leak shows from about 10,000 bytes per
  // restart.
  EXPECT_LT(usedAfter(10), before + kSlack);
}

}  // namespace
}  // namespace game
