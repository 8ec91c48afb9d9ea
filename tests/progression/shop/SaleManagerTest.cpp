/*
 * Checks what the shop offers as the days go by, and how the free crate, the goods on the shelves
 * and the daily quests are renewed. The fixture installs a store and removes it afterwards,
 * because the installed store is static. Time moves on when a test calls StartNextDay, so the
 * tests decide how many days pass between two checks.
 */
#include "progression/shop/SaleManager.h"

#include "core/data/ReadTable.h"
#include "core/persistence/UserProfile.h"
#include "engine/Text.h"
#include "platform/store/Store.h"
#include "progression/quests/DailyQuestManager.h"
#include "progression/quests/DailyQuestProfile.h"
#include "progression/shop/InAppProfile.h"
#include "progression/shop/ShopItem.h"
#include "progression/unused/FilterUser.h"
#include "tests/core/persistence/SavedGameTest.h"

namespace game {
namespace {

using TYPE_SALE = SaleManager::TYPE_SALE;

class SaleManagerTest : public SavedGameTest {
 protected:
  SaleManagerTest() { platform::Store::installed = std::make_shared<platform::StandInStore>(); }
  ~SaleManagerTest() override { platform::Store::installed = nullptr; }
  void StartNextDay() {
    // The clock has to move before the restart and OnInit, so that both see the new day. The cast
    // works only while the world's clock is a SteppedClock.
    std::dynamic_pointer_cast<SteppedClock>(world.services.clock)->now += std::chrono::days(1);
    StartAgain();
    sales.OnInit();
  }
  SaleManager& sales = SaleManager::Instance();
};

TEST_F(SaleManagerTest, OffersChangeWithTheDays) {
  // The order of the rows matters, as each one is checked a day after the one before: starter
  // packs 0, 1 and 2, then double gems, then the daily sale.
  const struct {
    TYPE_SALE offer;
    int starterPack;  // -1: one of the first two
    float valueSale;
  } days[] = {{TYPE_SALE::StarterPack_1, 0, 0},
              {TYPE_SALE::StarterPack_1, 1, 0},
              {TYPE_SALE::StarterPack_1, 2, 0},
              {TYPE_SALE::Double_Gem, -1, 1},
              {TYPE_SALE::DailySale, -1, 0}};
  for (const auto& [offer, starterPack, valueSale] : days) {
    StartNextDay();
    sales.CheckSale();
    EXPECT_EQ(sales.OnShowSalePack(), offer);
    EXPECT_EQ(sales.ValueSale(), valueSale);
    EXPECT_EQ(sales.isShowAll, starterPack < 0);
    if (starterPack >= 0) {
      EXPECT_EQ(sales.IDStarterPack, starterPack);
    } else {
      EXPECT_LT(sales.IDStarterPack, 2);
    }
  }
}

TEST_F(SaleManagerTest, NothingIsOnSaleWhereNothingIsSold) {
  platform::Store::installed = nullptr;
  // With a store, the fourth day brings double gems, so the missing store is what turns the offer
  // into the daily sale.
  for (int day = 1; day <= 4; ++day) StartNextDay();
  sales.CheckSale();
  EXPECT_EQ(sales.ValueSale(), 0);
  EXPECT_EQ(sales.OnShowSalePack(), TYPE_SALE::DailySale);
}

TEST_F(SaleManagerTest, APackThatIsBoughtOrOftenShownGivesWay) {
  StartNextDay();
  // Five displays are enough to pass over pack 0 in favour of pack 1. Once all packs are bought,
  // none is ready and the daily sale takes the place.
  sales.profileStarterPacks()[0].CountDisplay.setValue(5);
  sales.OnCalculatorStarterPack();
  EXPECT_EQ(sales.IDStarterPack, 1);
  for (ProfileStarterPack& pack : sales.profileStarterPacks()) pack.isBuy.setValue(true);
  sales.OnCalculatorStarterPack();
  EXPECT_FALSE(sales.isStarterPackReady);
  EXPECT_EQ(sales.OnShowSalePack(), TYPE_SALE::DailySale);
}

TEST_F(SaleManagerTest, TheFreeCrateComesOncePerDay) {
  StartNextDay();
  BoolProfileData& isFree = ProfileManager::userProfile->gachaFreeProfile;
  EXPECT_TRUE(isFree);
  isFree.setValue(false);
  // A second OnInit on the same day must not hand out the crate again, or every start of the game
  // would give one.
  sales.OnInit();
  EXPECT_FALSE(isFree);
}

TEST_F(SaleManagerTest, AShelfWithTooFewGoodsRepeatsThemOnceTheyAreUsedUp) {
  const auto files = std::make_shared<MemoryFiles>();
  for (const char* shelf : {"VideoAds", "Golds", "Boosters", "Grenades", "Fragments"})
    files->files[Text("tables/Shop/", shelf, ".json")] = R"({"shopItem": [{}, {}]})";
  world.services.content = files;
  const ShopItemProfile& stock = ProfileManager::inAppProfile->shopItemProfile;
  for (int draw = 0; draw < 5; ++draw) {
    ShopItem::ResetItem();
    EXPECT_EQ(stock.GetItemGold(0).id + stock.GetItemGold(1).id, 1);  // one of each
    // The shelf has two kinds of fragments, so slot 2 can only be filled by repeating one of them.
    EXPECT_GE(stock.GetItemFragment(2).id, 0);
  }
}

TEST_F(SaleManagerTest, AnOfferIsOnlyForWhoOwnsNoneOfItsWeapons) {
  using InappPopupManager::NotOwn;
  // One owned weapon is enough to rule out the offer: both lists hold {1, 0}, and only {0, 0}
  // changes the answer.
  EXPECT_TRUE((NotOwn{.weapons = {{0, 1}, {1, 0}}}.OK()));
  EXPECT_FALSE((NotOwn{.weapons = {{0, 0}, {1, 0}}}.OK()));  // he has the first gun
}

TEST_F(SaleManagerTest, EveryDayHasEightDifferentQuests) {
  const auto files = std::make_shared<MemoryFiles>();
  for (int id = 0; id < DailyQuestManager::MAX; ++id)
    files->files[Text("tables/DailyQuest/Decrypt/Mission", id, ".json")] = "{}";
  world.services.content = files;
  // The switch is static, so it is turned off again at the end for the sake of later tests.
  Tables::isLoadResourceDecrypt = true;
  DailyQuestManager& quests = DailyQuestManager::Instance();
  for (int day = 0; day < 20; ++day) {
    StartNextDay();
    quests.GetData();
    std::set<int> ids;
    for (int slot = 0; slot < DailyQuestManager::maxQuest; ++slot)
      ids.insert(quests.IdMission(slot));
    // The set drops duplicates, so it reaches a size of 8 only with eight different quests. The
    // first two slots draw from small groups of their own, and the last quest stays out of the
    // draw.
    EXPECT_EQ(ids.size(), 8);
    EXPECT_LE(quests.IdMission(0), 1);
    EXPECT_TRUE(quests.IdMission(1) == 3 || quests.IdMission(1) == 4);
    EXPECT_FALSE(ids.contains(DailyQuestManager::MAX - 1));
  }
  const int drawn = quests.IdMission(5);
  quests.Profile(5).Total.setValue(3);
  // Loading again on the same day must keep both the quest that was drawn and the progress of 3
  // made in it.
  quests.GetData();
  EXPECT_EQ(quests.IdMission(5), drawn);
  EXPECT_EQ(quests.Profile(5).Total, 3);
  Tables::isLoadResourceDecrypt = false;
}

}  // namespace
}  // namespace game
