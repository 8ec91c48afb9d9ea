/*
 * Tests how the advert manager answers requests when the advert service has nothing, rewarded
 * adverts alone or everything in stock. A test first calls Stock, which starts a new session with
 * a manager and sets the service's stock, then requests adverts and lets session time pass.
 * Callbacks tell whether a rewarded advert was watched, or that an interstitial is over.
 */
#include "online/adverts/AdiveryManager.h"

#include <gmock/gmock.h>

#include "engine/ui/Canvas.h"
#include "platform/adverts/AdvertService.h"
#include "tools/Session.h"

namespace game {
namespace {

using platform::AdvertStock;

struct AdiveryManagerTest : testing::Test {
  void Stock(AdvertStock stock) {
    session.Restart("Widgets");
    AdiveryManager::CreateAdiveryManager();
    // The service is found through the manager's object, so the manager must have been created
    // before.
    Adverts().object().Find<platform::AdvertService>()->Configure("game", stock);
    session.Wait(2);
  }
  static AdiveryManager& Adverts() { return *AdiveryManager::Instance(); }
  static bool IsBannerSeen() {
    return static_cast<bool>(Adverts().object().FindInChildren<Canvas>());
  }

  Session session;
};

TEST_F(AdiveryManagerTest, ShowsWhatIsInStockAndKeepsNobodyWaitingForTheRest) {
  for (const AdvertStock stock : {AdvertStock::none, AdvertStock::rewarded, AdvertStock::all}) {
    Stock(stock);
    std::vector<bool> watched;
    Adverts().ShowRewardedRescue([&](bool isWatched) { watched.push_back(isWatched); });
    // Without stock the callback has already run with false. With stock it comes only when the
    // advert has played, and then with true.
    EXPECT_EQ(watched.empty(), stock != AdvertStock::none);
    session.Wait(5.1f);
    EXPECT_THAT(watched, testing::ElementsAre(stock != AdvertStock::none));

    int closed = 0;
    Adverts().ShowInterstitialExitToMenu([&] { ++closed; });
    EXPECT_EQ(Adverts().CloseAdvert(), stock == AdvertStock::all);
    // The game goes on from this callback, so it must run once whether an advert was closed or
    // there was none.
    EXPECT_EQ(closed, 1);

    Adverts().ShowLevelSelectBanner();
    session.Wait(1);
    EXPECT_EQ(IsBannerSeen(), stock == AdvertStock::all);
  }
}

TEST_F(AdiveryManagerTest, ARequestMadeInsideACallbackIsAnswered) {
  Stock(AdvertStock::rewarded);
  int earned = 0;
  Adverts().ShowRewardedFreeSpin(
      [&](bool) { Adverts().ShowRewardedFreeGift([&](bool isWatched) { earned += isWatched; }); });
  session.Click("Placard/Close");
  session.Wait(5.1f);
  EXPECT_EQ(earned, 1);
  EXPECT_TRUE(Adverts().IsRewardedReady(AdiveryManager::REWARDED_FREE_SPIN));
}

TEST_F(AdiveryManagerTest, ABannerThatLoadsAfterItWasHiddenStaysHidden) {
  Stock(AdvertStock::all);
  Adverts().ShowWeaponShopBanner();
  Adverts().HideWeaponShopBanner();
  session.Wait(1);
  EXPECT_FALSE(IsBannerSeen());
}

TEST_F(AdiveryManagerTest, TheAdvertAfterALevelRestsBetweenShowings) {
  Stock(AdvertStock::all);
  // Stock has already waited 2, so the second call comes at 46 and is shown. The third comes 30
  // after that showing and is refused, the fourth 46 after it and is shown, so a refused call does
  // not start the rest anew.
  const std::pair<float, bool> turns[] = {{0, false}, {44, true}, {30, false}, {16, true}};
  for (const auto& [wait, isShown] : turns) {
    session.Wait(wait);
    Adverts().ShowLevelCompleteInterstitialAuto(true, nullptr);
    EXPECT_EQ(Adverts().CloseAdvert(), isShown) << wait;
  }
}

}  // namespace
}  // namespace game
