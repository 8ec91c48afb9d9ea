/*
 * Holds the game's prices and rewards against each other, using the shipped tables. The fixture
 * loads them into the static ProfileManager and DataLoader, and Worth turns crates and spins into
 * their average value in gold. PlayCampaign gives one Stage for each level, index 0 being level 1,
 * and the tests compare its power and gold with what levels ask and what comes free. The profiles
 * are shared state that a campaign changes, so the starting power is read first and upgrades are
 * reset between two campaigns.
 */
#include "pipeline/content/Economy.h"

#include <gtest/gtest.h>

#include "core/data/DataArray.h"
#include "core/data/DataLoader.h"
#include "core/data/SpinData.h"
#include "core/persistence/CipherSettings.h"
#include "core/persistence/ProfileManager.h"
#include "engine/World.h"
#include "player/BoosterProfile.h"
#include "player/KorrinProfile.h"
#include "progression/popups/PopupManager.h"
#include "progression/rewards/PowerManager.h"
#include "progression/shop/DataShopItem.h"
#include "weapons/profiles/EWeaponProfile.h"
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

constexpr double kGoldForAGem = 50;  // in the gold shop
constexpr int kDoubled = 2;          // by a video
constexpr int kDrawsOfACrate = 3;
// The values are indices into DataLoader::dataGacha.
enum Crates { kCommon, kEpic };

struct EconomyTest : testing::Test {
  // world is a member and so exists before this body runs. The profiles are set up before the
  // tables are loaded.
  EconomyTest() {
    ProfileManager::init(CipherSettings::Read(*world.services.content));
    DataLoader::LoadData();
    DataLoader::LoadDataCampaign();
  }
  // Runs before world is destroyed, so the profiles go first.
  ~EconomyTest() override { ProfileManager::shutdown(); }

  // What money it brings, in gold. All else is for his own use.
  static double Worth(Item item, double amount) {
    if (item == Item::Gold) return amount;
    if (item == Item::Gem) return amount * kGoldForAGem;
    // Crates within crates are valued by recursion, which ends only as long as no crate can
    // contain itself.
    if (item == Item::Common_Crate) return amount * Worth(kCommon);
    return item == Item::Epic_Crate ? amount * Worth(kEpic) : 0;
  }
  // The weighted mean of one draw, times draws and video. With 100 gold at weight 1 and a medkit
  // at weight 3, a draw is worth (100 + 0) / 4 = 25 and the crate 25 * 3 * 2 = 150.
  static double Worth(Crates crate) {
    double worth = 0;
    double weights = 0;
    for (const auto& [item, amount, weight] : DataLoader::dataGacha.at(crate).components) {
      worth += weight * Worth(item, amount);
      weights += weight;
    }
    return kDoubled * kDrawsOfACrate * worth / weights;
  }
  // The same mean over the first page of gifts, for a single draw; worthless gifts still count in
  // rates and lower it.
  double WorthOfASpin() {
    double worth = 0;
    double rates = 0;
    for (const auto& [item, amount, rate] :
         world.resources.Load<SpinData>("Spin/SpinData")->giftPages.at(0).datas) {
      worth += rate * Worth(item, amount);
      rates += rate;
    }
    return kDoubled * worth / rates;
  }

  World world{Services{.content = OpenContent()}};
};

TEST_F(EconomyTest, TheFirstLevelsPayForWhatTheNextOnesAsk) {
  const int firstPower = PowerManager::TotalPower();
  const std::vector<Stage> stages = PlayCampaign();
  EXPECT_LE(stages[0].askedPower, firstPower);
  EXPECT_GT(stages[5].askedPower, firstPower) << "level 6 wants the first upgrades";
  EXPECT_GE(stages[16].gunLevel, 10) << "level 17 wants the first rank-up";
  for (size_t i = 0; i < stages.size(); ++i)
    EXPECT_GE(stages[i].power, stages[i].askedPower) << "level " << i + 1;
}

TEST_F(EconomyTest, AGunThatIsFoundOnTheWayIsWorthItsFragments) {
  const std::vector<Stage> replaced = PlayCampaign(EWeaponProfile::MACHINE);
  // The second campaign must start without the upgrades of the first, or it would be compared from
  // a head start.
  ProfileManager::korrins[0]->LevelUpgrade.setValue(0);
  ProfileManager::korrins[0]->RankUpped.setValue(0);
  for (const auto& gun : ProfileManager::weaponsRifle) {
    gun->SetLevelUpgrade(0);
    // Back to the gun's own base rank, which need not be 0.
    gun->SetRankUpped(gun->GetRankBase());
  }
  const std::vector<Stage> improved = PlayCampaign();
  for (const int level : {30, 45, 59})
    EXPECT_GT(replaced[level].gunPower, improved[level].gunPower) << "level " << level + 1;
}

// Grenades count towards the power that levels ask for, also when nobody throws them.
TEST_F(EconomyTest, NoGrenadeMakesMorePowerForItsGoldThanTheGun) {
  // Power gained since level 0 for each gold piece spent on steps 1 to level. A grenade is passed
  // twice below because it carries its own prices, while a gun keeps them in Gun_Value.
  const auto powerForGold = [](const auto& weapon, const UpgradePrices& prices, int level) {
    double gold = 0;
    for (int step = 1; step <= level; ++step) gold += prices.ValueUpgrade(step);
    return (weapon.PowerByLevel(level) - weapon.PowerByLevel(0)) / gold;
  };
  const WeaponProfile& gun = *ProfileManager::weaponsRifle[0];
  for (const auto& grenade : ProfileManager::grenadesProfile)
    for (const int level : {9, 19, 29})
      EXPECT_LT(powerForGold(*grenade, *grenade, level), powerForGold(gun, gun.Gun_Value, level))
          << "level " << level << " of the one for " << grenade->Price;
}

TEST_F(EconomyTest, PlayBringsMoreThanWhatIsFree) {
  // That is a spin every 75 seconds, a crate every 150 and a level about every 138.
  constexpr int kSpinsInAnHour = 48;  // a minute's wait, two videos and the turning
  constexpr int kCratesInAnHour = 24;
  constexpr int kLevelsInAnHour = 26;
  EXPECT_LT(kSpinsInAnHour * WorthOfASpin() + kCratesInAnHour * Worth(kCommon),
            PlayCampaign()[kLevelsInAnHour].earnedGold);

  // The factor 1.5 below is the mean of the least and twice the least. For level 11, index 10, it
  // gives 1.5 * (500 + 400) = 1350, which all stars of the level together must exceed.
  constexpr double kVideo = 500, kVideoPerLevel = 40;  // the least; twice as much is the most
  for (const auto* levels : {&DataLoader::missionDataRoot_Normal, &DataLoader::missionDataRoot_Hard,
                             &DataLoader::missionDataRoot_SuperHard}) {
    for (size_t level = 0; level < levels->size(); ++level) {
      int stars = 0;
      for (const MissionData& star : levels->at(level).missionDataLevel.missionData)
        stars += star.gold;
      EXPECT_LT(1.5 * (kVideo + kVideoPerLevel * level), stars) << "level " << level + 1;
    }
  }
}

TEST_F(EconomyTest, NoPurchasePaysItselfBack) {
  for (const Crates crate : {kCommon, kEpic})
    EXPECT_LT(Worth(crate), kGoldForAGem * DataLoader::dataGacha.at(crate).cost) << crate;
  // Takes the last VIP level as the one with the best discount. It is a fraction: 0.2 would leave
  // 80 percent of the price.
  const double bestDiscount = DataLoader::vipData.Levels.back().dailyReward.ReducedPriceTicketSpin;
  EXPECT_LT(WorthOfASpin(), (1 - bestDiscount) *
                                world.resources.Load<DataArray>("Spin/SpinByCoin")->intDatas.at(0));
}

TEST_F(EconomyTest, TheMarketIsNeverDearerThanTheLoadout) {
  // The loadout's price for a single piece of each item.
  std::map<Item, int> prices;
  for (const auto& [item, booster] : {std::pair{Item::Booster_Damage, EBooster::DAMAGE},
                                      {Item::Booster_Crit, EBooster::CRITICAL_HIT},
                                      {Item::Booster_Amor, EBooster::ARMOR},
                                      {Item::Booster_Speed, EBooster::SPEED},
                                      {Item::Medkit, EBooster::MEDKIT},
                                      {Item::Booster_X2Gold, EBooster::DOUBLE_COIN}})
    prices[item] = ProfileManager::boosterProfile->GetItemPrice(booster);
  for (int id = 0; id < std::ssize(ProfileManager::grenadesProfile); ++id)
    prices[PopupManager::ConvertToIndexItem(ItemConvert::Bomb, id)] =
        ProfileManager::grenadesProfile[id]->Price;
  for (const char* shelf : {"Shop/Boosters", "Shop/Grenades"})
    for (const auto& good : world.resources.Load<DataShopItem>(shelf)->shopItem) {
      EXPECT_LE(good.discountMin, good.price);
      // A pack may cost at most its pieces bought singly: 5 at 100 each, no more than 500. at()
      // throws for goods without a loadout price, so a new kind on these shelves needs an entry
      // above.
      EXPECT_LE(good.price, good.quantity * prices.at(good.item)) << NameOf(good.item);
    }
}

}  // namespace
}  // namespace game
