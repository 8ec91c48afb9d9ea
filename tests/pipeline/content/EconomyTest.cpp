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

// What a gun comes to when all of the gold goes into it.
int PowerFor(int gold, int id, int level) {
  const WeaponProfile& gun = *ProfileManager::weaponsRifle[id];
  while ((gold -= gun.Gun_Value.ValueUpgrade(level + 1)) >= 0) ++level;
  return gun.PowerByLevel(level);
}

TEST(EconomyTest, TheFirstLevelsPayForWhatTheNextOnesAsk) {
  World world{Services{.content = OpenContent()}};
  ProfileManager::init(CipherSettings::Read(*world.services.content));
  DataLoader::LoadData();
  DataLoader::LoadDataCampaign();
  const int firstPower = PowerManager::TotalPower();
  const std::vector<Stage> stages = PlayCampaign();
  const Stage& found = stages[17];
  const int gold = stages[30].earnedGold - found.earnedGold;
  const int improved = PowerFor(gold, EWeaponProfile::M4A1, found.gunLevel);
  const int replaced = PowerFor(gold, EWeaponProfile::MACHINE, 0);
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
