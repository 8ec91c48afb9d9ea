/*
 * Checks how ranks and power ratings follow from levels, option tables and saved values, and how
 * upgrade prices are read from text. Inputs are written to the save or straight into a profile,
 * which is then asked for the result.
 */
#include "weapons/profiles/WeaponProfile.h"

#include "tests/core/persistence/SavedGameTest.h"
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/profiles/MeleProfile.h"

namespace game {
namespace {

class WeaponProfileTest : public SavedGameTest {
 protected:
  WeaponProfile& gun = *ProfileManager::weaponsRifle[1];
};

TEST_F(WeaponProfileTest, LevelsEarnRanks) {
  const struct {
    // The rank is the higher of the saved one and the one the level earns, kept within 0 to 2:
    // level 3 with a saved 2 gives 2, a saved -1 counts as 0, and a saved 7 is cut to 2.
    int level, savedRank, rank;
  } cases[] = {{3, 0, 0}, {15, 0, 1}, {25, 0, 2}, {25, 1, 2}, {3, 2, 2}, {3, -1, 0}, {99, 7, 2}};
  for (const auto& [level, savedRank, rank] : cases) {
    Store("korrin.upgrade.levelMachine1.0.4", Text(level));
    Store("korrin.upgrade.rankMachine1.0.4", Text(savedRank));
    // A new profile each time, so that it reads the values just stored.
    EXPECT_EQ(WeaponProfile({"Machine", 9999}).GetRankUpped(), rank) << level << " " << savedRank;
  }
  gun.SetLevelUpgrade(12);
  EXPECT_EQ(gun.GetRankUpped(), 1);
  EXPECT_EQ(Stored("korrin.upgrade.rankMachine1.0.4"), "1");
}

TEST_F(WeaponProfileTest, RanksAreSetOnTopOfTheFirstOne) {
  gun.Gun_Value.RankBase = 3;
  // The argument includes the base: 8 - 3 = 5 is cut to 2, so the rank is 3 + 2 = 5. Then 2 - 3 is
  // below zero, which leaves the base of 3.
  gun.SetRankUpped(8);
  EXPECT_EQ(gun.GetRank(), 5);
  gun.SetRankUpped(2);
  EXPECT_EQ(gun.GetRank(), 3);
}

TEST_F(WeaponProfileTest, RatesItsDamagePerSecond) {
  EXPECT_EQ(gun.Power(), 0);  // its table is not loaded
  gun.Gun_Value.properties[EOptionWeaponProfile::DAMAGED] = {10, 20};
  gun.Gun_Value.properties[EOptionWeaponProfile::FIRE_RATE] = {0.5f, 0.25f};
  gun.Gun_Value.properties[EOptionWeaponProfile::CRITICAL] = {0, 0.5f};
  gun.SetLevelUpgrade(1);
  EXPECT_EQ(gun.Power(), 200);  // not bought: as at level 0
  gun.SetGunBuy(true);
  // The ratings fit damage / fire rate * (1 + critical) * 10: at level 0 that is 10 / 0.5 * 10 =
  // 200, at level 1 it is 20 / 0.25 * 1.5 * 10 = 1200.
  EXPECT_EQ(gun.Power(), 1200);
  EXPECT_EQ(gun.PowerByLevel(0), 200);
}

TEST_F(WeaponProfileTest, OtherWeaponsRateTheirDamageAlone) {
  GrenadeProfile& grenade = *ProfileManager::grenadesProfile[0];
  grenade.options[EGrenadeOption::Damage] = {80, 100};
  // Fractions are cut off, not rounded: 80 * 10 / 3 is 266.67 and gives 266. Likewise the sword's
  // 47 * 1.5 = 70.5 gives 70 below.
  EXPECT_EQ(grenade.Power(), 266);
  EXPECT_EQ(grenade.PowerByLevel(1), 333);

  MeleProfile& sword = *ProfileManager::melesProfile[2];
  EXPECT_EQ(sword.Power(), 0);
  sword.DamageByLevel = {10, 47};
  sword.LevelUpGradeMelee.setValue(1);
  EXPECT_EQ(sword.Power(), 70);
  // A level past the end of the table rates 0.
  EXPECT_EQ(sword.PowerByLevel(2), 0);
  EXPECT_EQ(sword.range(29), 120);
}

TEST(UpgradePricesTest, UnreadableEntriesCostNoGold) {
  const UpgradePrices prices{{"12,450", "12", "", "gem,5", "4, 7 ,9"}};
  const struct {
    // An item that cannot be read becomes 1 and a missing amount 0, each on its own: "gem,5" still
    // costs 5. Spaces and a third number are ignored, and an index outside the list, even -1, acts
    // like an empty entry.
    int index, item, amount;
  } cases[] = {{0, 12, 450}, {1, 12, 0}, {2, 1, 0}, {3, 1, 5}, {4, 4, 7}, {5, 1, 0}, {-1, 1, 0}};
  for (const auto& [index, item, amount] : cases) {
    EXPECT_EQ(static_cast<int>(prices.GetItemID(index)), item) << index;
    EXPECT_EQ(prices.ValueUpgrade(index), amount) << index;
  }
}

}  // namespace
}  // namespace game
