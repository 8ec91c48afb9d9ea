#include "pipeline/content/Economy.h"

#include <gtest/gtest.h>

#include "core/data/DataLoader.h"
#include "core/persistence/CipherSettings.h"
#include "core/persistence/ProfileManager.h"
#include "engine/World.h"
#include "progression/rewards/PowerManager.h"

namespace game {
namespace {

TEST(EconomyTest, TheFirstLevelsPayForWhatTheNextOnesAsk) {
  World world{Services{.content = OpenContent()}};
  ProfileManager::init(CipherSettings::Read(*world.services.content));
  DataLoader::LoadData();
  DataLoader::LoadDataCampaign();
  const int firstPower = PowerManager::TotalPower();
  const std::vector<Stage> stages = PlayCampaign();
  ProfileManager::shutdown();

  EXPECT_LE(stages[0].askedPower, firstPower);
  EXPECT_GT(stages[5].askedPower, firstPower) << "level 6 wants the first upgrades";
  EXPECT_GE(stages[16].gunLevel, 10) << "level 17 wants the first rank-up";
  for (size_t i = 0; i < stages.size(); ++i)
    EXPECT_GE(stages[i].power, stages[i].askedPower) << "level " << i + 1;
}

}  // namespace
}  // namespace game
