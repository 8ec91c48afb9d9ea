/*
 * Lets the game show, hide and query adverts by role, with ids and service kept out of callers'
 * sight. The named methods are thin: they hand a `Placement` to `ShowBanner`, `HideBanner`,
 * `ShowOrSkip`, `ShowRewarded` or `IsLoaded`. `ShowVideo`, `ShowInterstitial` and `HasVideo` are
 * static and cope with a missing manager, while the other show methods need one. The values of
 * `Placement` double as array indices, which ties the arrays and loops of the class to their
 * order.
 */
#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <boost/describe/enum.hpp>
#include <functional>
#include <string>
#include <string_view>

#include "core/Game.h"
#include "engine/Component.h"

namespace platform {
// Forward declarations are enough, as this header holds both types just through `Ref`. Those who
// include it are spared the platform's headers.
class AdvertBanner;
class AdvertService;
}  // namespace platform

namespace game {

// The game's adverts, by their roles. Their ids, and which of them the service has to show, stand
// in "settings/adverts.json". An advert that is not loaded keeps nobody waiting.
class AdiveryManager : public Component {
 public:
  // The order matters. Banners stand first, at 0 to 4, and index `banners_`; interstitials take 5
  // to 7 and rewarded videos 8 to 15, the runs that `PrepareAll` walks through.
  // `REWARDED_GIFT_REWARD` gives `ids_` its size, so it has to stay last.
  enum Placement {
    BANNER_WEAPON_SHOP,
    BANNER_CHARACTER_SHOP,
    BANNER_LEVEL_SELECT,
    BANNER_GAMEPLAY_BOTTOM,
    BANNER_GAMEPLAY_TOP,
    INTERSTITIAL_ENTER_LEVEL,
    INTERSTITIAL_EXIT_TO_MENU,
    INTERSTITIAL_LEVEL_COMPLETE,
    REWARDED_DOUBLE_REWARD,
    REWARDED_DOUBLE_GOLD,
    REWARDED_RESCUE,
    REWARDED_FREE_SHOP_ITEM,
    REWARDED_FREE_GACHA,
    REWARDED_FREE_SPIN,
    REWARDED_DOUBLE_DAILY_GIFT,
    REWARDED_GIFT_REWARD,
  };
  // `Configure` takes the keys of the settings from this list, so a new constant must be added
  // here as well as above.
  BOOST_DESCRIBE_NESTED_ENUM(Placement, BANNER_WEAPON_SHOP, BANNER_CHARACTER_SHOP,
                             BANNER_LEVEL_SELECT, BANNER_GAMEPLAY_BOTTOM, BANNER_GAMEPLAY_TOP,
                             INTERSTITIAL_ENTER_LEVEL, INTERSTITIAL_EXIT_TO_MENU,
                             INTERSTITIAL_LEVEL_COMPLETE, REWARDED_DOUBLE_REWARD,
                             REWARDED_DOUBLE_GOLD, REWARDED_RESCUE, REWARDED_FREE_SHOP_ITEM,
                             REWARDED_FREE_GACHA, REWARDED_FREE_SPIN, REWARDED_DOUBLE_DAILY_GIFT,
                             REWARDED_GIFT_REWARD)

  using Closed = std::function<void()>;
  using Watched = std::function<void(bool isRewardEarned)>;

  static constexpr float BANNER_REFRESH_INTERVAL = 60;               // s
  // Counted from the moment an advert is shown, not from its closing.
  static constexpr float LEVEL_COMPLETE_INTERSTITIAL_COOLDOWN = 45;  // s

  static const Ref<AdiveryManager>& Instance() { return instance_; }  // may be absent
  static void CreateAdiveryManager();

  // For callers who need not care whether there is a manager:
  //   AdiveryManager::ShowVideo(&AdiveryManager::ShowRewardedRescue, [](bool isWatched) {});
  static void ShowVideo(void (AdiveryManager::*show)(Watched), Watched onClosed);
  // Without a manager `onClosed` is called unchecked, so it has to hold a function.
  static void ShowInterstitial(void (AdiveryManager::*show)(Closed), Closed onClosed);
  // Takes a placement where `ShowVideo` takes a method, so the caller must match the two:
  // `REWARDED_GIFT_REWARD` goes with `ShowRewardedFreeGift`.
  static bool HasVideo(Placement placement) { return instance_ && instance_->IsLoaded(placement); }

  void ShowWeaponShopBanner() { ShowBanner(BANNER_WEAPON_SHOP); }
  void ShowCharacterShopBanner() { ShowBanner(BANNER_CHARACTER_SHOP); }
  void ShowLevelSelectBanner() { ShowBanner(BANNER_LEVEL_SELECT); }
  void ShowGameplayBottomBanner() { ShowBanner(BANNER_GAMEPLAY_BOTTOM); }
  void ShowGameplayTopBanner() { ShowBanner(BANNER_GAMEPLAY_TOP); }
  void ShowGameplayBanners();
  void HideWeaponShopBanner() { HideBanner(BANNER_WEAPON_SHOP); }
  void HideCharacterShopBanner() { HideBanner(BANNER_CHARACTER_SHOP); }
  void HideLevelSelectBanner() { HideBanner(BANNER_LEVEL_SELECT); }
  void HideGameplayBottomBanner() { HideBanner(BANNER_GAMEPLAY_BOTTOM); }
  void HideGameplayTopBanner() { HideBanner(BANNER_GAMEPLAY_TOP); }
  void HideGameplayBanners();
  void HideAllBanners();
  // Shows and loads a view that the caller holds; null is ignored. It neither marks the banner as
  // wanted nor starts its reloading, as `ShowBanner` does.
  static void EnsureBannerVisible(const Ref<platform::AdvertBanner>& banner);

  void ShowInterstitialEnterLevel(Closed onClosed);
  void ShowInterstitialExitToMenu(Closed onClosed);
  void ShowInterstitialLevelComplete(Closed onClosed);
  void ShowLevelCompleteInterstitialAuto(bool isWin, Closed onAdClosed);

  void ShowRewardedDoubleReward(Watched onClosed);
  void ShowRewardedDoubleGold(Watched onClosed);
  void ShowRewardedRescue(Watched onClosed);
  void ShowRewardedFreeShopItem(Watched onClosed);
  void ShowRewardedFreeGacha(Watched onClosed);
  void ShowRewardedFreeSpin(Watched onClosed);
  void ShowRewardedDoubleDailyGift(Watched onClosed);
  void ShowRewardedFreeGift(Watched onClosed);
  void ShowRewardedDoubleCongratulation(Watched onClosed);

  // This and `IsRewardedReady` make the same check, and neither looks at the kind of placement it
  // is given.
  bool IsInterstitialReady(Placement placement) const { return IsLoaded(placement); }
  bool IsRewardedReady(Placement placement) const { return IsLoaded(placement); }
  bool IsEnterLevelInterstitialReady() const { return IsLoaded(INTERSTITIAL_ENTER_LEVEL); }
  bool IsExitToMenuInterstitialReady() const { return IsLoaded(INTERSTITIAL_EXIT_TO_MENU); }
  bool IsLevelCompleteInterstitialReady() const { return IsLoaded(INTERSTITIAL_LEVEL_COMPLETE); }

  Ref<SceneObject> advert() const;  // that covers the screen now
  bool CloseAdvert();               // for the back key; false if none is shown

  void AtCreation() override;
  // Hiding also stops the reload routines and clears `isWanted`, so pending retries find nothing
  // to do.
  void WhenDestroyed() override { HideAllBanners(); }

  BOOST_DESCRIBE_CLASS(AdiveryManager, (), (), (), ())

 private:
  struct Banner {
    // Null until the banner is first shown, then kept through hiding and showing.
    Ref<platform::AdvertBanner> view;
    // Runs from a show to the next hide.
    RoutineHandle reloading;
    // What the game last asked for, whether or not an advert has loaded. Late events go by this.
    bool isWanted = false;
  };

  void Configure();
  void PrepareAll();
  bool IsLoaded(Placement placement) const;
  float Now() const;
  void ShowBanner(Placement placement);
  void HideBanner(Placement placement);
  void CreateBanner(Placement placement);
  Routine KeepReloading(Placement placement);
  void OnBannerAdLoaded(Placement sender);
  void OnBannerAdError(Placement sender, const std::string& reason);
  void ShowOrSkip(Placement placement, std::string_view name, Closed onClosed);
  void ShowRewarded(Placement placement, std::string_view name, Watched onClosed);
  void OnError(const std::string& id, const std::string& reason);
  void OnInterstitialAdLoaded(const std::string& id);
  void OnInterstitialAdClosed(const std::string& id);
  void OnRewardedAdLoaded(const std::string& id);
  void OnRewardedAdClosed(const std::string& id, bool isRewarded);

  // Set by the first manager in `AtCreation`. The static methods test it before use.
  static inline Ref<AdiveryManager> instance_;
  // A component on the manager's own object, added in `AtCreation`.
  Ref<platform::AdvertService> service_;
  // One id for each `Placement`, 16 in all, filled by `Configure`.
  std::array<std::string, REWARDED_GIFT_REWARD + 1> ids_;
  std::array<Banner, BANNER_GAMEPLAY_TOP + 1> banners_;
  // One slot for the three interstitials, filled just before the show and emptied at the close.
  // `onRewardedClosed_` does the same for the videos.
  Closed onInterstitialClosed_;
  Watched onRewardedClosed_;
  float lastLevelCompleteInterstitialTime_ = 0;  // s
};

}  // namespace game
