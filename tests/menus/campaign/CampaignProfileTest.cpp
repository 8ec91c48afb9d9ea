/*
 * Checks how the stars of single levels add up by map and mode, and that a star on a campaign
 * level opens a boss.
 */
#include "menus/campaign/CampaignProfile.h"

#include "level/boss_mode/BossModeProfile.h"
#include "tests/core/persistence/SavedGameTest.h"

namespace game {
namespace {

using CampaignProfileTest = SavedGameTest;

TEST_F(CampaignProfileTest, CountsTheBestStarsOfEachLevel) {
  CampaignProfile& campaign = *ProfileManager::_CampaignProfile;
  // Twelve levels make a map, so 48 to 59 are map 4 and 47 is not. On mode 1 the later single star
  // does not replace the two: 2 + 3 = 5. Mode 0 adds 3 to make 8, and level 47 another 3 to make
  // 11.
  campaign.MapsProfile[48].SetStar(1, 2);
  campaign.MapsProfile[48].SetStar(1, 1);
  campaign.MapsProfile[59].SetStar(1, 3);
  campaign.MapsProfile[59].SetStar(0, 3);
  campaign.MapsProfile[47].SetStar(1, 3);
  EXPECT_EQ(campaign.GetTotalStarInMapMode(4, 1), 5);
  EXPECT_EQ(campaign.GetTotalStarInMap(4), 8);
  EXPECT_EQ(campaign.GetTotalStar(), 11);
}

TEST_F(CampaignProfileTest, ItsLevelsUnlockBosses) {
  const int boss = static_cast<int>(EBoss::Super_Helicopter);
  EXPECT_FALSE(BossProfile::CheckUnlockBoss(boss));
  ProfileManager::_CampaignProfile->MapsProfile[19].SetStar(0, 1);
  EXPECT_TRUE(BossProfile::CheckUnlockBoss(boss));
  for (const int other : {-1, 10, 18, 19}) EXPECT_FALSE(BossProfile::CheckUnlockBoss(other));
}

}  // namespace
}  // namespace game
