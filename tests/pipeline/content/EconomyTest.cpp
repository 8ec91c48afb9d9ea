#include "pipeline/content/Economy.h"

#include <gtest/gtest.h>

#include "core/data/DataLoader.h"
#include "core/persistence/CipherSettings.h"
#include "core/persistence/ProfileManager.h"
#include "engine/World.h"
#include "progression/rewards/PowerManager.h"
#include "weapons/profiles/EWeaponProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

// What the gold for two more steps of the first gun makes of it, and what of a second one.
std::pair<int, int> PowerForTwoSteps(int level) {
  const WeaponProfile& first = *ProfileManager::weaponsRifle[EWeaponProfile::M4A1];
  const WeaponProfile& second = *ProfileManager::weaponsRifle[EWeaponProfile::MACHINE];
  int gold = first.Gun_Value.ValueUpgrade(level + 1) + first.Gun_Value.ValueUpgrade(level + 2);
  int reached = 0;
  while ((gold -= second.Gun_Value.ValueUpgrade(reached + 1)) >= 0) ++reached;
  return {first.PowerByLevel(level + 2), second.PowerByLevel(reached)};
}

TEST(EconomyTest, TheFirstLevelsPayForWhatTheNextOnesAsk) {
  World world{Services{.content = OpenContent()}};
  ProfileManager::init(CipherSettings::Read(*world.services.content));
  DataLoader::LoadData();
  DataLoader::LoadDataCampaign();
  const int firstPower = PowerManager::TotalPower();
  const std::vector<Stage> stages = PlayCampaign();
  const int afterAnHour = stages[28].gunLevel;
  const auto [improved, replaced] = PowerForTwoSteps(afterAnHour);
  ProfileManager::shutdown();

  EXPECT_LE(stages[0].askedPower, firstPower);
  EXPECT_GT(stages[5].askedPower, firstPower) << "level 6 wants the first upgrades";
  EXPECT_GE(stages[16].gunLevel, 10) << "level 17 wants the first rank-up";
  EXPECT_GT(replaced, improved) << "a second gun is worth having after an hour";
  for (size_t i = 0; i < stages.size(); ++i)
    EXPECT_GE(stages[i].power, stages[i].askedPower) << "level " << i + 1;
}

}  // namespace
}  // namespace game
