/*
 * Shows banners, interstitials and rewarded videos through one `AdvertService`, finding an
 * advert's id in `ids_` by its `Placement`. `Configure` fills the ids, hooks up the service's
 * events and, a second later, has the full-screen adverts prepared. A request for a full-screen
 * advert either parks the caller's callback until the closed event arrives or, if the advert is
 * not loaded, answers at once. Banners live in `banners_`, with a view, a reload routine and a
 * flag that tells late events whether the banner is still wanted.
 */
#include "online/adverts/AdiveryManager.h"

#include "core/data/ReadAsset.h"
#include "engine/World.h"
#include "engine/ui/Fingers.h"
#include "online/adverts/AdmobManager.h"
#include "platform/adverts/AdvertService.h"

namespace game {
namespace {

using platform::AdvertBanner;

constexpr float kPreparationDelay = 1;  // s
constexpr float kBannerRetryDelay = 5;  // s

struct AdvertSettings {
  std::string APP_ID;
  platform::AdvertStock shows{};
  std::map<std::string, std::string> placements;  // ids by name
};
BOOST_DESCRIBE_STRUCT(AdvertSettings, (), (APP_ID, shows, placements))

// What the log calls the banners: at the head of a line, and inside one. Two are shown silently.
constexpr struct {
  // Indexed by `Placement`, so the rows must keep the order of the banner constants, which start
  // at 0. The first two rows leave `inside` empty, and that is what silences them.
  std::string_view head, inside;
} kBannerNames[] = {{"Weapon shop"},
                    {"Character shop"},
                    {"Level select", "level select"},
                    {"Gameplay bottom", "gameplay bottom"},
                    {"Gameplay top", "gameplay top"}};

// Empty for a banner of which the log does not tell.
std::string BannerLine(int banner, std::string_view doing, std::string_view how = "") {
  // `BannerLine(3, "Loading", " for first time")` gives "Loading gameplay bottom banner ad for
  // first time...".
  const std::string_view name = kBannerNames[banner].inside;
  return name.empty() ? "" : Text(doing, ' ', name, " banner ad", how, "...");
}

void LogBanner(int banner, std::string_view doing, std::string_view how = "") {
  if (const std::string line = BannerLine(banner, doing, how); !line.empty()) Log::Info(line);
}

const char* TrueOrFalse(bool value) { return value ? "True" : "False"; }

}  // namespace

void AdiveryManager::CreateAdiveryManager() {
  if (!instance_) World::Current().Create("AdiveryManager").Add<AdiveryManager>();
}

void AdiveryManager::AtCreation() {
  // A second manager removes its own object and leaves before it can replace `instance_` or add
  // another service.
  if (instance_) return object().Destroy();
  instance_ = this;
  object().OutliveScenes();
  object().RunWhileHeld(true);
  // Added before `Configure` and whatever comes of it, so that `IsLoaded` has a service to ask
  // even when the settings could not be read.
  service_ = object().Add<platform::AdvertService>();
  Guarded("Configuring the adverts", [this] { Configure(); });
}

// A placement missing from the settings makes `at` throw, which ends this method before the
// service is configured or an event is hooked up.
void AdiveryManager::Configure() {
  const auto settings = ReadAsset<AdvertSettings>(world(), "settings/adverts.json");
  if (!settings) return;
  // The index is the `Placement` itself and the constant's own name is the key: index 3 reads the
  // id under "BANNER_GAMEPLAY_BOTTOM".
  for (size_t i = 0; i < ids_.size(); ++i)
    ids_[i] = settings->placements.at(boost::describe::enum_to_string(Placement(i), ""));
  service_->Configure(settings->APP_ID, settings->shows);
  // The handlers are in place before `PrepareAll` asks for the first advert, so its result does
  // not go unheard.
  service_->failed.Add(this, &AdiveryManager::OnError);
  service_->interstitialLoaded.Add(this, &AdiveryManager::OnInterstitialAdLoaded);
  service_->interstitialClosed.Add(this, &AdiveryManager::OnInterstitialAdClosed);
  service_->rewardedLoaded.Add(this, &AdiveryManager::OnRewardedAdLoaded);
  service_->rewardedClosed.Add(this, &AdiveryManager::OnRewardedAdClosed);
  After(kPreparationDelay, [this] { PrepareAll(); });
}

void AdiveryManager::PrepareAll() {
  // Both loops rely on each kind being one unbroken run in `Placement`: 5 to 7 here, 8 to 15
  // below. A constant added inside a run is prepared without a change here.
  for (int i = INTERSTITIAL_ENTER_LEVEL; i <= INTERSTITIAL_LEVEL_COMPLETE; ++i)
    service_->PrepareInterstitial(ids_[i]);
  for (int i = REWARDED_DOUBLE_REWARD; i <= REWARDED_GIFT_REWARD; ++i)
    service_->PrepareRewarded(ids_[i]);
}

bool AdiveryManager::IsLoaded(Placement placement) const {
  return service_->IsLoaded(ids_[placement]);
}

// Time is a count of frames times a fixed frame length, not a clock on the wall, so the cooldown
// does not run down while no frames are counted.
float AdiveryManager::Now() const { return static_cast<float>(world().frameNumber()) * kFrameTime; }

Ref<SceneObject> AdiveryManager::advert() const {
  return service_->placard() ? &service_->placard()->object() : nullptr;
}

bool AdiveryManager::CloseAdvert() {
  if (!service_->placard()) return false;
  service_->placard()->Close();
  return true;
}

void AdiveryManager::OnError(const std::string& id, const std::string& reason) {
  Log::Error("Advert ", id, ": ", reason);
}

// Banners

void AdiveryManager::ShowBanner(Placement placement) {
  // The view is made on the first show and kept after that, since `HideBanner` merely hides it.
  Banner& banner = banners_[placement];
  if (banner.view) {
    LogBanner(placement, "Showing and reloading");
  } else {
    LogBanner(placement, "Loading", " for first time");
    CreateBanner(placement);
  }
  // Set before the load below, because `OnBannerAdLoaded` and the retry in `OnBannerAdError` read
  // it.
  banner.isWanted = true;
  EnsureBannerVisible(banner.view);
  // A second show without a hide in between finds a routine still running. Stopping it first
  // leaves one routine per banner and counts the interval afresh from this show.
  banner.reloading.Stop();
  banner.reloading = StartRoutine(KeepReloading(placement));
}

void AdiveryManager::CreateBanner(Placement placement) {
  using enum AdvertBanner::Edge;
  AdvertBanner& view =
      service_->CreateBanner(ids_[placement], placement == BANNER_GAMEPLAY_TOP ? Top : Bottom);
  // The handlers carry their placement by value, which is how the shared methods learn which
  // banner is speaking after this call has returned.
  view.loaded.Add(this, [=, this] { OnBannerAdLoaded(placement); });
  view.failed.Add(this,
                  [=, this](const std::string& reason) { OnBannerAdError(placement, reason); });
  banners_[placement].view = view;
}

void AdiveryManager::EnsureBannerVisible(const Ref<AdvertBanner>& banner) {
  if (!banner) return;
  banner->Show();
  banner->Load();
}

// Waits before it loads, because `ShowBanner` has just loaded the banner: the first reload comes
// 60 s after the show. The loop has no end of its own and relies on `reloading.Stop()`. The view
// needs no check, as `ShowBanner` creates it before it starts this routine.
Routine AdiveryManager::KeepReloading(Placement placement) {
  const std::string line = BannerLine(placement, "Refreshing");  // play goes on meanwhile
  while (true) {
    co_await Seconds(BANNER_REFRESH_INTERVAL);
    if (!line.empty()) Log::Write(Log::Level::Info, line);
    banners_[placement].view->Load();
  }
}

// Also works for a banner that was not shown yet, which `HideAllBanners` relies on. With
// `isWanted` cleared, a retry already on its way gives up.
void AdiveryManager::HideBanner(Placement placement) {
  Banner& banner = banners_[placement];
  banner.isWanted = false;
  banner.reloading.Stop();
  if (banner.view) banner.view->Hide();
}

void AdiveryManager::OnBannerAdLoaded(Placement sender) {
  Log::Info(kBannerNames[sender].head, " banner ad loaded successfully");
  // A load can finish after the banner was hidden, and then there is no showing to report.
  if (banners_[sender].isWanted) Log::Info("Banner ad shown successfully");
}

void AdiveryManager::OnBannerAdError(Placement sender, const std::string& reason) {
  Log::Warning("Banner ad error: ", reason);
  // The flag is read when the 5 s are over, not when the error comes, so a banner hidden in the
  // meantime is left alone. A retry that fails comes back here, so attempts go on until one loads
  // or the banner is hidden.
  After(kBannerRetryDelay, [this, sender] {
    if (!banners_[sender].isWanted) return;
    banners_[sender].view->Load();
    Log::Info("Retrying banner ad after error...");
  });
}

void AdiveryManager::ShowGameplayBanners() {
  ShowGameplayBottomBanner();
  ShowGameplayTopBanner();
}

void AdiveryManager::HideGameplayBanners() {
  HideGameplayBottomBanner();
  HideGameplayTopBanner();
}

void AdiveryManager::HideAllBanners() {
  // Banner constants come first in `Placement`, so a slot's index is its placement.
  for (size_t i = 0; i < banners_.size(); ++i) HideBanner(Placement(i));
}

// Interstitials

void AdiveryManager::ShowInterstitial(void (AdiveryManager::*show)(Closed), Closed onClosed) {
  if (instance_) {
    (*instance_.*show)(std::move(onClosed));
  } else {
    onClosed();
  }
}

void AdiveryManager::ShowOrSkip(Placement placement, std::string_view name, Closed onClosed) {
  if (IsLoaded(placement)) {
    // Stored before `Show`, so that the callback is in place however soon the closed event comes.
    onInterstitialClosed_ = std::move(onClosed);
    return service_->Show(ids_[placement]);
  }
  Log::Info("Interstitial ", name, " not ready");
  if (onClosed) onClosed();
}

void AdiveryManager::ShowInterstitialEnterLevel(Closed onClosed) {
  ShowOrSkip(INTERSTITIAL_ENTER_LEVEL, "Enter Level", std::move(onClosed));
}

void AdiveryManager::ShowInterstitialExitToMenu(Closed onClosed) {
  ShowOrSkip(INTERSTITIAL_EXIT_TO_MENU, "Exit to Menu", std::move(onClosed));
}

void AdiveryManager::ShowInterstitialLevelComplete(Closed onClosed) {
  // The last time starts at 0, so the first 45 s count as cooldown too. At 30 s the advert is
  // skipped; one shown at 50 s allows the next from 95 s on.
  if (Now() - lastLevelCompleteInterstitialTime_ < LEVEL_COMPLETE_INTERSTITIAL_COOLDOWN) {
    Log::Info("Level Complete Interstitial in cooldown, skipping...");
    if (onClosed) onClosed();
    return;
  }
  // The cooldown starts only if there is an advert to show. One that is not ready leaves the next
  // level free to try again.
  if (IsLevelCompleteInterstitialReady()) lastLevelCompleteInterstitialTime_ = Now();
  ShowOrSkip(INTERSTITIAL_LEVEL_COMPLETE, "Level Complete", std::move(onClosed));
}

void AdiveryManager::ShowLevelCompleteInterstitialAuto(bool isWin, Closed onAdClosed) {
  Log::Info("Auto showing level complete interstitial - Win: ", TrueOrFalse(isWin));
  // This wrapper also runs when the advert is skipped or not ready, so its log line is no proof
  // that one was shown. `isWin` goes no further than the log.
  ShowInterstitialLevelComplete([onAdClosed = std::move(onAdClosed)] {
    Log::Info("Level complete interstitial closed, continuing game flow...");
    if (onAdClosed) onAdClosed();
  });
}

void AdiveryManager::OnInterstitialAdLoaded(const std::string& id) {
  Log::Info("Interstitial ad loaded: ", id);
}

void AdiveryManager::OnInterstitialAdClosed(const std::string& id) {
  Log::Info("Interstitial ad closed: ", id);
  Log::Info("Re-preparing interstitial ad: ", id);
  service_->PrepareInterstitial(id);
  // The slot is emptied before the call, so the callback may ask for another interstitial without
  // having its new callback wiped afterwards.
  if (const Closed closed = std::exchange(onInterstitialClosed_, nullptr)) closed();
}

// Rewarded videos

void AdiveryManager::ShowVideo(void (AdiveryManager::*show)(Watched), Watched onClosed) {
  // None starts under a finger that taps on.
  if (World::Current().Get<Fingers>().IsTappingOn()) return onClosed(false);
  // The tap check above comes first and so holds for both ways. Without a manager, `AdmobManager`
  // says that no video is ready and answers false.
  if (!instance_) return AdmobManager::Instance().ShowRewardBasedVideo(std::move(onClosed));
  (*instance_.*show)(std::move(onClosed));
}

void AdiveryManager::ShowRewarded(Placement placement, std::string_view name, Watched onClosed) {
  if (IsLoaded(placement)) {
    onRewardedClosed_ = std::move(onClosed);
    return service_->Show(ids_[placement]);
  }
  Log::Info("Rewarded ", name, " not ready");
  // False tells the caller that no reward was earned, the same answer as for a video closed too
  // early.
  if (onClosed) onClosed(false);
}

void AdiveryManager::ShowRewardedDoubleReward(Watched onClosed) {
  ShowRewarded(REWARDED_DOUBLE_REWARD, "Double Reward", std::move(onClosed));
}

void AdiveryManager::ShowRewardedDoubleGold(Watched onClosed) {
  ShowRewarded(REWARDED_DOUBLE_GOLD, "Double Gold", std::move(onClosed));
}

void AdiveryManager::ShowRewardedRescue(Watched onClosed) {
  ShowRewarded(REWARDED_RESCUE, "Rescue", std::move(onClosed));
}

void AdiveryManager::ShowRewardedFreeShopItem(Watched onClosed) {
  ShowRewarded(REWARDED_FREE_SHOP_ITEM, "Free Shop Item", std::move(onClosed));
}

void AdiveryManager::ShowRewardedFreeGacha(Watched onClosed) {
  ShowRewarded(REWARDED_FREE_GACHA, "Free Gacha", std::move(onClosed));
}

void AdiveryManager::ShowRewardedFreeSpin(Watched onClosed) {
  ShowRewarded(REWARDED_FREE_SPIN, "Free Spin", std::move(onClosed));
}

void AdiveryManager::ShowRewardedDoubleDailyGift(Watched onClosed) {
  ShowRewarded(REWARDED_DOUBLE_DAILY_GIFT, "Double Daily Gift", std::move(onClosed));
}

void AdiveryManager::ShowRewardedFreeGift(Watched onClosed) {
  ShowRewarded(REWARDED_GIFT_REWARD, "Free Gift", std::move(onClosed));
}

void AdiveryManager::ShowRewardedDoubleCongratulation(Watched onClosed) {
  // Shares its placement with `ShowRewardedDoubleReward`, so both draw on the same loaded advert.
  // The name differs for the log alone.
  ShowRewarded(REWARDED_DOUBLE_REWARD, "Double Congratulation", std::move(onClosed));
}

void AdiveryManager::OnRewardedAdLoaded(const std::string& id) {
  Log::Info("Rewarded ad loaded: ", id);
}

void AdiveryManager::OnRewardedAdClosed(const std::string& id, bool isRewarded) {
  Log::Info("Rewarded ad closed. Rewarded: ", TrueOrFalse(isRewarded), ", Placement: ", id);
  // As with interstitials, the slot is cleared first, so the callback may start another video. The
  // service decides whether the reward was earned.
  if (const Watched closed = std::exchange(onRewardedClosed_, nullptr)) closed(isRewarded);
}

}  // namespace game
