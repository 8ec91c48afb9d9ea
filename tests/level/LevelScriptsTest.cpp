#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "AllComponents.h"
#include "core/data/DataLoader.h"
#include "core/data/LevelData.h"
#include "core/data/LevelZone.h"
#include "enemies/BaseEnemy.h"
#include "enemies/EnemyManager.h"
#include "engine/Input.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/data/Fields.h"
#include "gameplay/EGamePlay.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/gates/GateCampaign.h"
#include "level/layout/Passage.h"
#include "level/layout/Pit.h"
#include "level/lifts/Map4_3.h"
#include "level/scenery/MapGroup.h"
#include "level/scenery/MapPath2.h"
#include "level/scenery/ParallaxLayer.h"
#include "level/scripts/DestroyCargoShip.h"
#include "level/scripts/Level16Time.h"
#include "level/traps/BayCau.h"
#include "player/PlayerMain.h"
#include "tools/ScriptedPlayer.h"
#include "tools/Session.h"
#include "tools/levels/LevelCheck.h"
#include "tools/levels/LevelTrial.h"

namespace game {
namespace {

using testing::Contains;
using testing::HasSubstr;

class LevelScriptsTest : public testing::Test {
 protected:
  static void SetUpTestSuite() { AddAllComponents(); }
  void TearDown() override { GameMode::Instance() = {}; }

  void Play(const std::string& scene) {
    PrepareLevel(scene);
    game.Start(scene);
    game.HandOver(std::make_shared<ScriptedPlayer>());
    ASSERT_TRUE(game.WaitUntil(IsGameRunning));
    LocalSoldier().isBatTu = true;
  }
  bool Reaches(EGamePlay state, float seconds = 90) {
    return game.WaitUntil([state] { return GameState() == state; }, seconds);
  }
  template <class T>
  T& The() {
    return *game.world().FindFirst<T>();
  }

  Session game;
};

TEST_F(LevelScriptsTest, AGateKillsTheStrongestAndNothingBreaksOffItsRun) {
  Play("SampleGates");
  ASSERT_TRUE(game.WaitUntil([] { return LocalSoldier().GetPosition().x > 24; }, 60));
  const Ref<BaseEnemy> giant = EnemyManager::Instance()->CreateNewEnemy(
      std::make_shared<EnemyDataInfo>(ReadEnemyLine("TANKER 35 -1.9", 0).record), false);
  giant->HP = 50000;
  const Ref<ParallaxLayer> backdrop = LevelCamera().parallaxLayer1;
  ASSERT_TRUE(Reaches(EGamePlay::PAUSE));
  EXPECT_LE(giant->HP, 0);

  game.Press(Key::Back);
  game.world().PauseApplication(true);
  game.world().PauseApplication(false);
  EXPECT_EQ(GameState(), EGamePlay::PAUSE);
  ASSERT_TRUE(Reaches(EGamePlay::RUNNING, 5));
  EXPECT_NEAR(LocalSoldier().GetPosition().x, The<Passage>().to.x, 1);
  EXPECT_FALSE(backdrop->isActive());
  EXPECT_TRUE(LevelCamera().parallaxLayer1->isActive());
}

TEST_F(LevelScriptsTest, AGateBuildsItsNextPartAndNamesAMissingOne) {
  Play("SampleGates");
  const auto gates = game.world().FindAll<GateCampaign>();
  gates[0]->pathMap = "Map/Map1/Path2";
  gates[1]->pathMap = "Map/Nowhere";
  std::vector<std::string> log;
  const Log::Sink usual =
      Log::SetSink([&log](Log::Level, std::string_view line) { log.emplace_back(line); });
  gates[1]->AtStart();
  Log::SetSink(usual);
  EXPECT_THAT(log, Contains(HasSubstr("Map/Nowhere")));
  ASSERT_TRUE(Reaches(EGamePlay::PREVIEW));
  EXPECT_THAT(The<MapGroup>().maps, Contains(The<MapPath2>().Maps.at(0)));
  game.world().FindFirst<MapPath2>()->object().Destroy();  // it lies across this sample
  EXPECT_TRUE(Reaches(EGamePlay::WIN));
}

TEST_F(LevelScriptsTest, TheTimeLimitLosesALevel) {
  Play("SampleShips");
  game.Frame();
  The<Level16Time>().timeCountdown = 1;
  EXPECT_TRUE(Reaches(EGamePlay::LOST, 6));
}

TEST_F(LevelScriptsTest, TheTimeLimitSparesALevelThatIsDone) {
  Play("SampleShips");
  ASSERT_TRUE(Reaches(EGamePlay::PREVIEW));
  The<Level16Time>().timeCountdown = 0.1f;
  EXPECT_TRUE(Reaches(EGamePlay::WIN, 20));
  EXPECT_FALSE(The<Level16Time>().GameOver);
}

TEST_F(LevelScriptsTest, OnHardHeLeavesAShipThatSinks) {
  Play("SampleShips");
  GameMode::Instance().MODE = GameMode::HARD;
  ASSERT_TRUE(Reaches(EGamePlay::WIN, 150));
  EXPECT_LT(The<DestroyCargoShip>().tfCargoShip->localPosition().y, -1);
}

TEST_F(LevelScriptsTest, AStepAfterTheLastStopEndsTheRide) {
  Play("SampleShaft");
  Map4_3& shaft = The<Map4_3>();
  shaft.autoSpawns.back()->OnCompleted = {};
  shaft.autoSpawns.back()->OnCompleted.Add([&shaft] { shaft.GoStep(); });
  EXPECT_TRUE(Reaches(EGamePlay::WIN));
}

TEST_F(LevelScriptsTest, TheCheckNamesWhatWasForgotten) {
  Play("SampleTraps");
  game.world().FindFirst<Pit>()->object().Destroy();
  for (const Ref<BayCau>& platform : game.world().FindAll<BayCau>()) platform->object().Destroy();
  DataLoader::LevelDataCurrent = std::make_shared<LevelData>(DescriptionOf(
      {{.x = 5}, {.x = 100, .enemies = {"TANKER 20 3", "KNIFE 22 -5", "PISTOL 70", "BEE 30"}}}, 0));
  const std::vector<std::string> mistakes = CheckBuiltLevel();
  for (const char* mistake :
       {"after 66 has no pit", "a jump is too wide", "the first zone closes",
        "the last zone closes", "TANKER at 20 stands in the air",
        "KNIFE at 22 stands in the ground", "PISTOL at 70 has no ground", "BEE at 30 flies"})
    EXPECT_THAT(mistakes, Contains(HasSubstr(mistake)));
  for (const char* line : {"TANKR 3", "TANKER", "TANKER 3 present", "TANKER 3 level"})
    EXPECT_THROW(ReadEnemyLine(line, 0), DataError) << line;
}

}  // namespace
}  // namespace game
