/*
 * Checks what saving a won level does to the campaign: which level is chosen next and which
 * difficulties open. A game without behaviour supplies the level number, and SaveProgress() writes
 * to the profiles that the tests read back.
 */
#include "gameplay/result/CampaignResult.h"

#include "core/data/DataLoader.h"
#include "gameplay/GameMode.h"
#include "menus/campaign/CampaignProfile.h"
#include "tests/core/persistence/SavedGameTest.h"
#include "tests/gameplay/StillGame.h"

namespace game {
namespace {

struct CampaignResultTest : SavedGameTest {
  CampaignResultTest() { GameMode::Instance() = {}; }
  ~CampaignResultTest() override { GameMode::Instance() = {}; }

  GameManager& game = world.Create("Game").Add<StillGame>();
  CampaignProfile& campaign = *ProfileManager::_CampaignProfile;
};

TEST_F(CampaignResultTest, AWinOpensTheNextLevel) {
  // The end of a map leads on to the next in NORMAL, from 11 to 12, but in HARD it stays at 11.
  // Level 59 is the last and stays chosen.
  const struct {
    int level;
    GameMode::Mode difficulty;
    int next;
  } cases[] = {{3, GameMode::NORMAL, 4},   {11, GameMode::NORMAL, 12},
               {11, GameMode::HARD, 11},   {12, GameMode::SUPER_HARD, 13},
               {59, GameMode::NORMAL, 59}, {59, GameMode::SUPER_HARD, 59}};
  for (const auto& [level, difficulty, next] : cases) {
    GameMode::Instance().MODE = difficulty;
    game.Level = level;
    CampaignResult::SaveProgress(1);
    // Map and level are stored apart, with twelve levels to a map: 1 * 12 + 0 is level 12.
    EXPECT_EQ(ProfileManager::MapCurrent * 12 + ProfileManager::LevelCurrent, next) << level;
    EXPECT_TRUE(campaign.MapsProfile[next].GetUnlocked(difficulty)) << level;
  }
}

TEST_F(CampaignResultTest, AFinishedMapOpensTheNextDifficultyAtOnce) {
  EXPECT_FALSE(campaign.MapsProfile[0].GetUnlocked(GameMode::HARD));
  game.Level = 11;
  CampaignResult::SaveProgress(1);
  EXPECT_TRUE(campaign.MapsProfile[0].GetUnlocked(GameMode::HARD));
}

}  // namespace
}  // namespace game
