/*
 * Checks how the chosen difficulty, the level and the kind of play combine into the factor of
 * GetMode(), and how stars unlock the higher difficulties. The settings sit in one shared
 * GameMode, which the fixture resets when a test ends so that nothing leaks into the next.
 */
#include "gameplay/GameMode.h"

#include "gameplay/GameManager.h"
#include "menus/campaign/CampaignProfile.h"
#include "tests/core/persistence/SavedGameTest.h"

namespace game {
namespace {

struct GameModeTest : SavedGameTest {
  ~GameModeTest() override { GameMode::Instance() = {}; }
  GameMode& mode = GameMode::Instance();
};

TEST_F(GameModeTest, EarlyLevelsMakeHardEnemiesStronger) {
  mode.MODE = GameMode::HARD;
  EXPECT_NEAR(GameMode::GetMode(), 5.334f, 0.001f);  // outside a level

  // With its callbacks emptied, this game lends GetMode() its level number without running a play
  // scene.
  struct TheGame : GameManager {
    void AtCreation() override {}
    void AtStart() override {}
    void EachFrame() override {}
    void EachPhysicsStep() override {}
    void WhenDestroyed() override {}
  };
  const Ref<GameManager> game = world.Create("Managers").Add<TheGame>();
  struct Case {
    int level;
    GameMode::Mode difficulty;
    float factor;
  };
  // The later the level, the smaller the factor: HARD gives 5.097 in level 10 and 3 in level 59.
  for (const Case& row : {Case{10, GameMode::HARD, 5.097f},
                          {48, GameMode::SUPER_HARD, 9.713f},
                          {55, GameMode::SUPER_HARD, 9},
                          {59, GameMode::HARD, 3},
                          {0, GameMode::NORMAL, 1},
                          {0, GameMode::TUTORIAL, 1}}) {
    game->Level = row.level;
    // Both difficulties are set alike, so the row holds whichever of them EMode() picks.
    mode.MODE = mode.modeBossMode = row.difficulty;
    EXPECT_NEAR(GameMode::GetMode(), row.factor, 0.001f) << row.level;
  }
}

TEST_F(GameModeTest, BossModeHasADifficultyOfItsOwn) {
  mode.modePlay = GameMode::Boss_Mode;
  mode.modeBossMode = GameMode::SUPER_HARD;
  mode.MODE = GameMode::HARD;
  EXPECT_EQ(mode.EMode(), GameMode::SUPER_HARD);
  EXPECT_EQ(GameMode::GetMode(), 10);
  mode.modeBossMode = GameMode::NORMAL;
  mode.Style = GameMode::MultiPlayer;
  // Online play ignores both stored values, which are HARD and NORMAL here.
  EXPECT_EQ(mode.EMode(), GameMode::SUPER_HARD);
}

TEST_F(GameModeTest, AFinishedMapOpensWithTheNextDifficulty) {
  auto& levels = ProfileManager::_CampaignProfile->MapsProfile;
  // A map has twelve levels, so 11 ends map 0 and 23 ends map 1. The NORMAL star opens HARD on map
  // 0 and the HARD star opens SUPER_HARD on map 1.
  levels[11].SetStar(GameMode::NORMAL, 1);
  levels[23].SetStar(GameMode::HARD, 2);
  levels[30].SetStar(GameMode::NORMAL, 3);  // not the last of its map
  GameMode::CheckUnlockDifficulty();
  for (int map = 0; map < 5; ++map) {
    EXPECT_EQ(levels[map * 12].GetUnlocked(GameMode::HARD), map == 0) << map;
    EXPECT_EQ(levels[map * 12].GetUnlocked(GameMode::SUPER_HARD), map == 1) << map;
  }
}

}  // namespace
}  // namespace game
