/*
 * Checks how a mission turns what happened in a level into its three stars. The tests write a
 * requirement into the current level, change the counters of a Mission or of the game, and compare
 * the result of Calculator before and after. Requirements are texts whose parts are split by a
 * bar.
 */
#include "progression/quests/Mission.h"

#include "core/data/DataLoader.h"
#include "gameplay/GameMode.h"
#include "tests/core/persistence/SavedGameTest.h"
#include "tests/gameplay/StillGame.h"

namespace game::StarMission {
namespace {

// The game mode and the loaded data outlive a single test, so both are reset before and after each
// one. Ask sets a single mission, which is why the tests read the first star.
struct MissionTest : SavedGameTest {
  MissionTest() {
    GameMode::Instance() = {};
    DataLoader::Forget();
  }
  ~MissionTest() override {
    GameMode::Instance() = {};
    DataLoader::Forget();
  }
  void Ask(EStarGame type, const std::string& require) {
    CurrentLevel()->missionData = {{{.type = type, .require = require}}};
  }

  GameManager& game = world.Create("Game").Add<StillGame>();
};

TEST_F(MissionTest, AStarIsWonByWhatTheMissionAsksFor) {
  const struct {
    EStarGame type;
    std::string require;
    void (*happens)(Mission&);  // makes the difference
    // False marks the missions that count as met from the start and are lost by the deed.
    bool isMetThen = true;
  } cases[] = {
      {EStarGame::COMBO, "4|0", [](Mission& level) { level.CountCombo = 4; }},
      {EStarGame::TIME, "240|0", [](Mission& level) { level.TimeGamePlay = 240.5f; }, false},
      {EStarGame::REVIVE, "0|0", [](Mission& level) { level.isRevive = true; }, false},
      {EStarGame::LAST_KILL_BOSS_BY, "1|2", [](Mission& level) { level.isLaserBoss = true; }},
      {EStarGame::KILL_ENEMY_BY, "2|5", [](Mission& level) { level.CountKillByGrenades = 2; }},
      {EStarGame::KILL_ENEMY_BY, " 2 | 4", [](Mission& level) { level.KillEnemyByKnife = 2; }},
      {EStarGame::KILL_ENEMY_BY, "12|-1", [](Mission&) { Game().TotalEnemyKilled = 12; }},
      {EStarGame::DONT_USE_WEAPON, "0|5", [](Mission& level) { level.isDontUseGrenades = false; },
       false},
      {EStarGame::USE_SKILL_BY, "1|0", [](Mission& level) { level.CountUseSkills = 1; }},
      {EStarGame::DESTROY_CH_47, "80|0",
       [](Mission& level) {
         level.isDestroyCH_47 = true;
         level.timeDestroyCH_47 = 79;
         level.TimeGamePlay = 120;  // it fell in time, and the level went on
       }},
      {EStarGame::DONT_USE_SKILL, "0|0", [](Mission& level) { level.CountUseSkills = 1; }, false},
      {EStarGame::KILL_ENEMY_WITH_GUN, "2|3|1",
       [](Mission& level) {
         // The parts are the number asked for, the index of the gun and its list, where 1 picks
         // weaponsSpecial and 0 picks weaponsRigle. Two different enemy ids make two kills.
         level.weaponsSpecial[3].AddEnemy(10);
         level.weaponsSpecial[3].AddEnemy(11);
       }},
      {EStarGame::REACH_COMBO_WITH_GUN, "1.5|0|0",
       [](Mission& level) { level.weaponsRigle[0].TotalCombo = 2; }},
  };
  // Each case has a fresh Mission and must give the opposite answer before the deed, so one that
  // never changes fails. TotalEnemyKilled belongs to the game and stays at 12 for the cases after
  // it.
  for (const auto& [type, require, happens, isMetThen] : cases) {
    Mission level(game);
    Ask(type, require);
    EXPECT_EQ(level.Calculator()[0], !isMetThen) << static_cast<int>(type) << ' ' << require;
    happens(level);
    EXPECT_EQ(level.Calculator()[0], isMetThen) << static_cast<int>(type) << ' ' << require;
  }
}

TEST_F(MissionTest, AGunThatDoesNotExistWinsNoStar) {
  Mission level(game);
  // Zero kills would be met at once by a gun that exists, so only the index 17 can deny the star.
  Ask(EStarGame::KILL_ENEMY_WITH_GUN, "0|17|0");
  EXPECT_FALSE(level.Calculator()[0]);
}

TEST_F(MissionTest, SpecialLevelsAndTheTutorialHaveNoStars) {
  game.Level = 1000;
  GameMode::Instance().modePlay = GameMode::Special_Campaign;
  EXPECT_EQ(Mission(game).Calculator(), (std::array<bool, 3>{}));
  game.Level = 0;
  GameMode::Instance() = {.MODE = GameMode::TUTORIAL};
  EXPECT_EQ(Mission(game).Calculator(), (std::array<bool, 3>{}));
}

}  // namespace
}  // namespace game::StarMission
