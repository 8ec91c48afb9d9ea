/*
 * Plays through the shops with taps, waits and the Back key, then compares gold, gems, goods and
 * crates with what the player should have. The fixture installs a store, opens the menu and gives
 * the videos time to load. Click follows a list of object paths in turn, while tests about hasty
 * fingers tap on a fixed place on the screen. Rewards are often checked before TakeReward, so they
 * must be credited as soon as the purchase is made.
 */
#include "core/persistence/ProfileManager.h"
#include "core/persistence/UserProfile.h"
#include "menus/main_menu/FormMainMenu.h"
#include "player/BoosterProfile.h"
#include "progression/daily/PopupGacha.h"
#include "progression/daily/SpinProfile.h"
#include "progression/daily/TimePlay.h"
#include "progression/shop/DailySaleProfile.h"
#include "progression/shop/InAppManager.h"
#include "progression/shop/InAppProfile.h"
#include "progression/shop/PackTile.h"
#include "tests/progression/GiftsAndShopsTest.h"

namespace game {
namespace {

class ShopsTest : public GiftsAndShopsTest<> {
 protected:
  static constexpr float kVideo = 5.5f;  // s

  ShopsTest() {
    // The store comes before the session, so that the menu already finds it when it starts.
    platform::Store::installed = std::make_shared<platform::StandInStore>();
    session.Start("Menu");
    session.Wait(2);  // for the videos to load
  }

  void Back() {
    session.Press(Key::Back);
    session.Wait(0.4f);
  }
};

TEST_F(ShopsTest, WhoTapsOnFastOrCalmlyBuysOnce) {
  const struct {
    std::string_view scene;
    std::vector<std::string_view> way;
    std::string_view button;
  } kCases[] = {{"Menu", {"Left/ShopItem"}, "Shelf/3"},
                {"Menu", {"Left/ShopItem"}, "Shelf/1"},
                {"Menu", {"Left/Gacha", "Owned/Buy"}, "Buy/Window/Buy"},
                {"Menu", {"Gold/Plus"}, "GoldPage/1"},
                {"UIWeapon", {"Card1"}, "UnlockByGems"},
                {"UIWeapon", {"Tabs/Melee", "Card1"}, "UnlockByGems"},
                {"UICharacter", {"Cards/Girl"}, "UnlockByGems"}};
  MakeRich();
  for (const auto& [scene, way, button] : kCases) {
    SCOPED_TRACE(button);
    session.Restart(scene);
    Click(way);
    session.Wait(0.5f);
    const Ref<SceneObject> found = session.Find(button);
    ASSERT_TRUE(found);
    // The place is measured once, before the first tap, so later taps land there even if the
    // button has gone or something else has appeared under the finger.
    const Vec2 place = session.PixelsOf(*found);
    int falls = 0;
    for (int tap = 0; tap < 20; ++tap) {
      const int gold = Gold(), gems = Gems();
      session.Tap(place);
      // Ten taps 0.2 s apart and ten more 0.6 s apart cover both a hasty and a calm player, over 8
      // s in all.
      session.Wait(tap < 10 ? 0.2f : 0.6f);
      // Counts the taps after which gold or gems went down, so one purchase gives 1 whatever the
      // price was.
      falls += Gold() < gold || Gems() < gems;
    }
    EXPECT_EQ(falls, 1);
  }
}

TEST_F(ShopsTest, ADoubleTapOnThePriceOfACrateLeavesTheFreeOneClosed) {
  MakeRich();
  Click({"Left/Gacha"});
  const Vec2 open = session.PixelsOf(*session.Find("Window/Open"));
  Click({"Owned/Buy"});
  const Vec2 buy = session.PixelsOf(*session.Find("Buy/Window/Buy"));
  // The middle between the two buttons lies on both, so the second tap could reach Window/Open if
  // the purchase had already closed the window above it.
  const Vec2 place = (open + buy) / 2;  // both are there
  session.Tap(place);
  session.Wait(0.2f);
  session.Tap(place);
  EXPECT_EQ(ProfileManager::userProfile->GetTotalGacha(PopupGacha::kCommon), 1);
  EXPECT_TRUE(ProfileManager::userProfile->gachaFreeProfile);
  // A later click does use up the free crate, which shows that it could have been opened all
  // along.
  Click({"Window/Open"});
  EXPECT_FALSE(ProfileManager::userProfile->gachaFreeProfile);
}

TEST_F(ShopsTest, EachDealOfTheDayIsSoldOnce) {
  for (int id = 0; id < DailySaleProfile::kPacks; ++id) {
    SCOPED_TRACE(id);
    ProfileManager::dailySaleProfile->ID.setValue(id);
    // The expected amount comes from the pack itself, so the test holds when its contents change.
    const InforReward fragments =
        InAppManager::ContentsOf(PackAfter(SKU::DAILYSALE_PACK_0, id)).at(0);
    const int before = PopupManager::Owned(fragments.item);
    MenuManager::Instance()->formMainMenu->BtnDailySale();
    Click({"Pack/Buy"});
    EXPECT_EQ(PopupManager::Owned(fragments.item), before + fragments.amount);
    // The deal is already spent before the reward is taken, so leaving at this point could not
    // bring it back.
    EXPECT_EQ(ProfileManager::dailySaleProfile->ID, -1);
    TakeReward();
    ASSERT_TRUE(session.Find("Left/Quest"));
  }
}

TEST_F(ShopsTest, OnASaleDayGemsAreDoubleAsTheTileSays) {
  // The start in the fixture counts as day 1. Three more starts, each a day later, reach day 4
  // with its double gems.
  for (int day = 2; day <= 4; ++day) {
    session.clock().now += std::chrono::days{1};
    session.Restart("Menu");
  }
  Click({"DailySale", "Double/Shop"});
  EXPECT_EQ(TextAt("GemPage/1/Amount"), "300");
  EXPECT_EQ(TextAt("GemPage/1/Bonus/Text"), "+110%");
  Click({"GemPage/1/Buy"});
  // The player begins without gems, so the balance must match the 300 that the tile promised.
  EXPECT_EQ(Gems(), 300);
  TakeReward();
  Click({"Inapp/Window/Vip", "Gift/Claim"});
  TakeReward();
  Back();
  EXPECT_TRUE(session.Find("GemPage/1/Buy"));
  Back();
  EXPECT_TRUE(session.Find("Left/Quest"));
}

TEST_F(ShopsTest, WhoLacksThePricePaysNothingAndComesBackToTheShelf) {
  Click({"Left/ShopItem", "Shelf/3"});
  EXPECT_FALSE(session.Find("Shelf/3"));
  Back();
  EXPECT_FALSE(ProfileManager::inAppProfile->shopItemProfile.GetItemBooster(0).buy);
  // Gives exactly the price. Ending at 0 gold then shows that the failed try took nothing and the
  // second one took the full price.
  PopupManager::SaveReward(Item::Gold,
                           ProfileManager::inAppProfile->shopItemProfile.GetItemBooster(0).price);
  Click({"Shelf/3"});
  EXPECT_EQ(Gold(), 0);
}

TEST_F(ShopsTest, AVideoThatOutlastsTheStockLeavesTheNewSlotFree) {
  ShopItemProfile& stock = ProfileManager::inAppProfile->shopItemProfile;
  // One of the two videos gives 300 gold and the other a medkit, in either order, so the sum of
  // both rises by 301.
  const auto goods = [] {
    return Gold() + ProfileManager::boosterProfile->GetItem(EBooster::MEDKIT);
  };
  const int before = goods();
  Click({"Left/ShopItem", "Shelf/0"});
  // The stock is renewed while the video still runs. Its reward belongs to the old slot, so the
  // new one must stay unbought and can be earned with a second video.
  session.clock().now += std::chrono::hours{4};
  session.Wait(kVideo);
  TakeReward();
  EXPECT_FALSE(ItemInfo(stock.ItemVideoAds).buy);
  Click({"Shelf/0"});
  session.Wait(kVideo);
  EXPECT_TRUE(ItemInfo(stock.ItemVideoAds).buy);
  EXPECT_EQ(goods(), before + 300 + 1);
}

TEST_F(ShopsTest, TheFreeSpinTakesAWholeVideoAndComesBackAfterAMinute) {
  const SpinProfile& spins = *ProfileManager::spinProfile;
  Click({"Left/Lucky", "Window/Spin"});
  Back();
  // Leaving the video early must not use up the spin.
  EXPECT_TRUE(spins.Free());
  session.Wait(3);
  Click({"Window/Spin"});
  session.Wait(kVideo);
  EXPECT_FALSE(spins.Free());
  Back();  // is refused while it turns
  TakeReward();
  EXPECT_TRUE(session.Find("Window/Spin"));
  // Together the two waits cover the minute: the spin must stay closed for the first 45 s and open
  // within the next 15 s.
  EXPECT_FALSE(session.WaitUntil([&] { return spins.Free(); }, 45));
  EXPECT_TRUE(session.WaitUntil([&] { return spins.Free(); }, 15));
}

TEST_F(ShopsTest, TheCommonCrateIsFreeThenFreeForAVideoThenFreeAfterAWait) {
  const auto canOpen = [] { return PopupManager::Instance()->mPopupGacha->btn_Spin->interactable; };
  Click({"Left/Gacha"});
  for (int opening = 0; opening < 2; ++opening) {
    // The first opening needs no video, so the video sign may show only before the second.
    EXPECT_EQ(PopupManager::Instance()->mPopupGacha->objImgVideo->isActive(), opening == 1);
    Click({"Window/Open"});
    TakeReward();
  }
  // Skips nearly all of the wait, so that the last 3 s are enough to see the crate open by itself.
  TimePlay::timeGachaFree = 298;
  EXPECT_FALSE(canOpen());
  EXPECT_TRUE(session.WaitUntil(canOpen, 3));
}

}  // namespace
}  // namespace game
