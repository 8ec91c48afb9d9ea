/*
 * Plays levels, alters their tables, spawners or scene objects, and expects the checks to name
 * each mistake that this makes. A test changes the level first and calls CheckBuiltLevel or
 * CheckArrivals afterwards, since the messages describe the level as it is at the call. Messages
 * are matched by substring, so their order and the rest of their wording are free, and further
 * messages do no harm.
 */
#include "tools/levels/LevelCheck.h"

#include <gmock/gmock.h>

#include <memory>
#include <string>
#include <vector>

#include "bosses/EBoss.h"
#include "core/data/DataLoader.h"
#include "core/data/LayerInt.h"
#include "core/data/LevelData.h"
#include "core/data/LevelZone.h"
#include "enemies/waves/Enemy.h"
#include "engine/data/Fields.h"
#include "engine/data/SceneFiles.h"
#include "engine/physics/Collider.h"
#include "level/layout/Pit.h"
#include "level/layout/RevivalPlace.h"
#include "level/scripts/PreGameOverStart.h"
#include "level/traps/BayCau.h"
#include "progression/quests/StarMission.h"
#include "tests/level/PlayedLevelTest.h"
#include "tools/levels/ArrivalCheck.h"

namespace game {
namespace {

using testing::Contains;
using testing::HasSubstr;

class LevelCheckTest : public PlayedLevelTest {};

TEST_F(LevelCheckTest, NamesWhatTablesAndSceneDisagreeOn) {
  Play("Level 2");
  MissionDataLevel& missions = DataLoader::missionDataRoot_Hard.at(2).missionDataLevel;
  // A copy, because missions refers into the shared table of DataLoader. It is put back right
  // after the check, or later tests would read the altered missions.
  const MissionDataLevel right = missions;
  missions.idBoss = static_cast<int>(EBoss::Ultron);
  // Each mission asks for something this level cannot give: 500 kills, a finish within 10, and a
  // truck to destroy. Each has its own message in the list below.
  missions.missionData = {{{.type = EStarGame::KILL_ENEMY_BY, .require = "500|-1"},
                           {.type = EStarGame::TIME, .require = "10"},
                           {.type = EStarGame::KILL_ENEMY_TRUCK, .require = "1"}}};
  for (const Ref<RevivalPlace>& place : game.world().FindAll<RevivalPlace>())
    place->object().Destroy();
  // One spawner yields two messages: without its parachute at height 0 it stands in the ground,
  // and at 62 its wave begins in view.
  The<SpawnEnemy::Enemy>().isParachute = false;
  The<SpawnEnemy::Enemy>().object().SetPosition({62, 0});
  CreateFromTemplate("GameObject/Enemies/USung")->SetPosition({0, 2});
  std::vector<EnemyDataInfo>& enemies =
      DataLoader::LevelDataCurrent->points[5].enemyData.enemyDataInfo;
  // The first entry is wrong by its type, the second by its gift alone, so that both messages must
  // appear separately.
  enemies.push_back({.type = 77});
  enemies.push_back({.type = 1, .gift = true, .gift_value = 9});
  const std::vector<std::string> mistakes = CheckBuiltLevel();
  missions = right;
  for (const char* mistake :
       {"on hard, and so the campaign's map, name Ultron, but the scene has none",
        "500|-1 on hard needs more than", "TIME 10 on hard needs a shorter level", "needs a truck",
        "no revival place is in view of the gap after 41", "of the wave at 62 stands in the ground",
        "of the wave at 62 begins in plain view", "USung at 0 stands in the air",
        "type 77 cannot be spawned", "there is no gift 9"})
    EXPECT_THAT(mistakes, Contains(HasSubstr(mistake)));
}

TEST_F(LevelCheckTest, NamesWhatWasForgotten) {
  Play("SampleTraps");
  game.world().FindFirst<Pit>()->object().Destroy();
  for (const Ref<BayCau>& platform : game.world().FindAll<BayCau>()) platform->object().Destroy();
  // Only the description is replaced here, while the scene stays as Play built it. The second
  // number of an enemy line is a height: TANKER at 20 is 3 up and so in the air, KNIFE at 22 is 5
  // down and so in the ground.
  DataLoader::LevelDataCurrent = std::make_shared<LevelData>(DescriptionOf(
      {{.x = 5},
       {.x = 100,
        .enemies = {"TANKER 20 3", "KNIFE 22 -5", "PISTOL 70", "BEE 30", "KNIFE 69 behind"}}},
      0));
  const std::vector<std::string> mistakes = CheckBuiltLevel();
  for (const char* mistake : {"after 66 has no pit", "a jump is too wide", "the first zone closes",
                              "the last zone closes", "TANKER at 20 stands in the air",
                              "KNIFE at 22 stands in the ground", "PISTOL at 70 has no ground",
                              "BEE at 30 flies", "KNIFE at 69 comes from behind, over the gap"})
    EXPECT_THAT(mistakes, Contains(HasSubstr(mistake)));
  // Lines that must be refused, not read halfway: a misspelt name, a missing position, words that
  // are not accepted there, the counts 9 and 2.5, and drops together with behind.
  for (const char* line : {"TANKR 3", "TANKER", "TANKER 3 present", "TANKER 3 level", "TANKER 3 x9",
                           "TANKER 3 x2.5", "KNIFE 3 drops behind"})
    EXPECT_THROW(ReadEnemyLine(line, 0), DataError) << line;
}

TEST_F(LevelCheckTest, NamesWhoStandsWhereHeLandsOrComesThroughAGate) {
  PrepareLevel("Level 35");
  // The description is replaced between PrepareLevel and Start, so that the game starts with these
  // zones. The six at -6 are for the two messages about his landing, the three at 121 for the two
  // about the gate at 94.
  DataLoader::LevelDataCurrent = std::make_shared<LevelData>(
      DescriptionOf({{.x = 20, .enemies = {"TANKER -6 x6"}},
                     {.x = 40},
                     {.x = 60},
                     {.x = 80},
                     {.x = 150, .enemies = {"MINI_SPIDER 121 x3 moves"}},
                     {.x = 190}},
                    8));
  game.Start("Level 35");
  const std::vector<std::string> mistakes = CheckArrivals();
  for (const char* mistake :
       {"units from him where he lands", "he is hurt before he can act, where",
        "units from him behind the gate at 94",
        "he is hurt before he can act, behind the gate at 94"})
    EXPECT_THAT(mistakes, Contains(HasSubstr(mistake)));
}

TEST_F(LevelCheckTest, NamesWhoLandsBesideALift) {
  Play("SampleShaft");
  // The untouched sample must give no message at all, which proves that the one below comes from
  // moving the spawner.
  EXPECT_THAT(CheckBuiltLevel(), testing::IsEmpty());
  The<SpawnEnemy::Enemy>().object().SetPosition({40, 0});
  EXPECT_THAT(CheckBuiltLevel(), Contains(HasSubstr("at 40 lands beside the lift")));
}

TEST_F(LevelCheckTest, NamesAZoneThatShutsInWhoPassesTheEnd) {
  Play("Level 45");
  The<PreGameOverStart>().object().SetPosition({120, -18.9f});
  EXPECT_THAT(CheckBuiltLevel(), Contains(HasSubstr("who passes the end at 120 can be shut in")));
}

TEST_F(LevelCheckTest, NamesAHollowThatNobodyLeaves) {
  Play("Level 5");
  game.world().FindFirst<Pit>()->object().Destroy();
  game.Frame();
  EXPECT_THAT(CheckBuiltLevel(), Contains(HasSubstr("the gap after 10 has no pit")));
  // The floor is 3 wide around 11.5, so it reaches from 10 to 13, inside the gap after 10 that has
  // just lost its pit. Someone can now stand down there, and the check must see that he cannot get
  // out.
  game.world().Build([&] {
    SceneObject& floor = game.world().Create("Floor");
    floor.SetLayer(LayerInt::GROUND);
    floor.SetPosition({11.5f, -6});
    floor.Add<BoxCollider>().size = {3, 1};
  });
  EXPECT_THAT(CheckBuiltLevel(), Contains(HasSubstr("no way on for who goes back to 10, -6")));
}

}  // namespace
}  // namespace game
