#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <memory>
#include <string>

#include "AllComponents.h"
#include "engine/Log.h"
#include "gameplay/EGamePlay.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "player/PlayerData.h"
#include "player/PlayerMain.h"
#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"
#include "tools/levels/LevelCheck.h"
#include "tools/levels/LevelTrial.h"

namespace game {
namespace {

class EveryLevelTest : public testing::TestWithParam<std::string> {
 protected:
  static void SetUpTestSuite() { AddAllComponents(); }
};

// His wounds heal: this asks whether the way is open. How hard it is, `./test play` tells.
TEST_P(EveryLevelTest, LacksNothingAndCanBePlayedThrough) {
  const int failuresBefore = Log::guardsCaught;
  EXPECT_THAT(CheckLevel(GetParam()), testing::IsEmpty());

  Playthrough game(/*seed=*/1, std::make_shared<ScriptedPlayer>());
  PrepareLevel(GetParam());
  game.Start(GetParam());
  while (game.Frame())
    if (IsGameRunning() && LocalSoldier().HP > 0)
      LocalSoldier().HP = LocalSoldier()._PlayerData->HPMax();
  EXPECT_EQ(game.score().state, EGamePlay::WIN)
      << "at " << game.score().place.x << ", " << game.score().place.y;
  EXPECT_EQ(Log::guardsCaught, failuresBefore);
}

INSTANTIATE_TEST_SUITE_P(Scenes, EveryLevelTest, testing::ValuesIn(LevelScenes()),
                         [](const auto& scene) {
                           std::string name = scene.param;
                           std::erase(name, ' ');
                           return name;
                         });

}  // namespace
}  // namespace game
