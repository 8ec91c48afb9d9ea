/*
 * Checks which level a number of VIP points gives and how a new level shortens the wait for the
 * free spin. The fixture puts three levels of its own into DataLoader::vipData and empties it
 * afterwards, since that data is static and would reach later tests.
 */
#include "core/data/DataLoader.h"
#include "progression/daily/SpinProfile.h"
#include "progression/shop/InAppProfile.h"
#include "tests/core/persistence/SavedGameTest.h"

namespace game {
namespace {

class VipProfileTest : public SavedGameTest {
 protected:
  VipProfileTest() {
    DataLoader::vipData.Levels = {{.point = 10}, {.point = 50}, {.point = 90}};
    DataLoader::vipData.Levels[2].dailyReward.ReducedTimeSpin = 1;
  }
  ~VipProfileTest() override { DataLoader::vipData = {}; }
  VipProfile& vip = ProfileManager::inAppProfile->vipProfile;
};

TEST_F(VipProfileTest, PointsLeadStraightToTheHighestLevel) {
  // Levels count from 0, and -1 means that 9 points miss the first threshold of 10. Going from 95
  // to 50 leads back down.
  const struct { int point, level; } cases[] = {{9, -1}, {10, 0}, {95, 2}, {50, 1}};
  for (const auto& [point, level] : cases) {
    vip.SetPoint(point);
    EXPECT_EQ(vip.level(), level) << point;
  }
}

TEST_F(VipProfileTest, ANewLevelShortensALongWaitForTheFreeSpin) {
  SpinProfile& spin = *ProfileManager::spinProfile;
  spin.WaitTime.setValue(100);
  vip.SetPoint(90);
  EXPECT_EQ(spin.WaitTime, 40);
  vip.SetPoint(91);
  EXPECT_EQ(spin.WaitTime, 40);
  spin.SetFree(true);  // the cut is as long as the whole wait
  EXPECT_EQ(spin.WaitTime, 60);
}

}  // namespace
}  // namespace game
