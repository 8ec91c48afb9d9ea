/*
 * Checks the content of the scenes that LevelScenes lists and has a ScriptedPlayer play them, once
 * for the victory and once with mishaps, where reaching an end is enough. Two further tests look
 * at the campaign as a whole and report content that no level uses. The seed is fixed in each run,
 * so a failure names a level and a place that can be played again.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <memory>
#include <string>

#include "AllComponents.h"
#include "engine/Log.h"
#include "gameplay/EGamePlay.h"
#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"
#include "tools/levels/CampaignCheck.h"
#include "tools/levels/LevelCheck.h"
#include "tools/levels/LevelTrial.h"

namespace game {
namespace {

class EveryLevelTest : public testing::TestWithParam<std::string> {
 protected:
  // Runs once before the first level of the suite, not once per level.
  static void SetUpTestSuite() { AddAllComponents(); }
};

// He may lose a level in three of ten seeds, so a fourth loss is one too many.
TEST_P(EveryLevelTest, LacksNothingAndIsWon) {
  constexpr int kTries = 4;
  const int failuresBefore = Log::guardsCaught;
  EXPECT_THAT(CheckLevel(GetParam()), testing::IsEmpty());

  // Starts as lost so that the first seed is played at all. Only a loss leads to another seed: two
  // losses and a win stop at seed 3, while a run that ends neither won nor lost stops the loop and
  // fails below.
  Playthrough::Score score{.state = EGamePlay::LOST};
  for (int seed = 1; seed <= kTries && score.state == EGamePlay::LOST; ++seed) {
    Playthrough game(seed, std::make_shared<ScriptedPlayer>());
    PrepareLevel(GetParam());
    score = game.Play(GetParam());
  }
  EXPECT_EQ(score.state, EGamePlay::WIN) << "at " << score.place.x << ", " << score.place.y;
  EXPECT_EQ(Log::guardsCaught, failuresBefore);
}

TEST_P(EveryLevelTest, LeadsOnAlsoForOneWhoDiesAndTurnsBack) {
  const auto game =
      StartLevel(GetParam(), 1, std::make_shared<ScriptedPlayer>(), {.hasMishaps = true});
  while (game->Frame()) {
  }
  const Playthrough::Score& score = game->score();
  EXPECT_TRUE(score.state == EGamePlay::WIN || score.state == EGamePlay::LOST)
      << "stuck at " << score.place.x << ", " << score.place.y;
}

INSTANTIATE_TEST_SUITE_P(Scenes, EveryLevelTest, testing::ValuesIn(LevelScenes()),
                         [](const auto& scene) {
                           std::string name = scene.param;
                           // GoogleTest allows no spaces in these names, so "Level 0" becomes
                           // "Level0"; two scenes that differ only in spaces would clash.
                           std::erase(name, ' ');
                           return name;
                         });

TEST(CampaignTest, HoldsEverythingThatALevelCanHold) {
  EXPECT_THAT(UnusedInCampaign(*OpenContent()), testing::IsEmpty());
}

// Saw is used only by way of Saws, and BEE only by the first word of an enemy line, so both must
// count as used. Nothing refers to Wire, and the other two names occur nowhere in these files.
TEST(CampaignTest, TheCheckFollowsTemplatesAndNamesWhatIsUnused) {
  MemoryFiles content;
  content.Write("scenes/Level 7.json", R"({"objects": [{"template": "Traps/Saws"}]})");
  content.Write("tables/Map/Decrypt/Level7.json", R"({"zones": [{"enemies": ["BEE 3 4"]}]})");
  content.Write("templates/Traps/Saws.json", R"({"children": [{"template": "Traps/Saw"}]})");
  content.Write("templates/Traps/Saw.json", "{}");
  content.Write("templates/Traps/Wire.json", "{}");
  const std::vector<std::string> unused = UnusedInCampaign(content);
  EXPECT_THAT(unused, testing::IsSupersetOf({"Traps/Wire", "UAV", "Ultron"}));
  EXPECT_THAT(unused, testing::Each(testing::Not(testing::AnyOf("Traps/Saw", "BEE"))));
}

}  // namespace
}  // namespace game
