/*
 * Answers advert requests without a network behind it. A request for a video ends in a message
 * that none is ready and the result false; an interstitial calls back at once for VIPs and in the
 * tutorial. `AtStart` sets the promotion preloading, and the event handlers run the callbacks that
 * the two show methods have stored.
 */
#include "online/adverts/AdmobManager.h"

#include "core/data/GameConfig.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "gameplay/GameMode.h"
#include "online/OnlineServices.h"
#include "online/backend/RemoteConfigFirebase.h"
#include "online/promotion/CrossAdsManager.h"
#include "progression/popups/Dialog2.h"
#include "progression/popups/PopupManager.h"
#include "progression/shop/InAppProfile.h"

namespace game {

AdmobManager& AdmobManager::Instance() {
  static Ref<AdmobManager> instance;
  return FindOrCreate(instance, "AdmobManager");
}

void AdmobManager::AtStart() {
  // A repeated start does nothing, so the promotion is preloaded once per manager.
  if (std::exchange(isInit, true)) return;
  Guarded("The promotion", [] {
    const OnlineSettings& settings = OnlineServices::Instance().settings;
    CrossAdsManager::Instance().Preload(settings.promotionAndroid, settings.promotionIos);
  });
  m_ApplicationKey = Android_Key;
  Log::Info("The earlier advertising network is gone");
  Log::Info("Its application key is ", m_ApplicationKey.empty() ? "not set" : "set");
  Log::Info("Test adverts are ", isTest ? "on" : "off");
}

void AdmobManager::AfterUpdates() {
  if (isInit && m_AdsTime > 0 && !Instance().isTest) m_AdsTime -= FrameTime();
}

void AdmobManager::ShowRewardBasedVideo(std::function<void(bool)> onVideoClosed) {
  isRewarded = false;
  OnVideoClosed = onVideoClosed;
  // Ignores what the dialog reports: however it is closed, the caller hears false. It holds its
  // own copy of the callback, since the dialog outlasts this call.
  const auto refuse = [onVideoClosed](bool) {
    if (onVideoClosed) onVideoClosed(false);
  };
  const bool isTold = Guarded("The word that no video is ready", [&] {
    PopupManager::Instance()->ShowDialog(refuse, Dialog2::kMessage,
                                         GetText(Localization0::Video_ad_is_not_ready_yet),
                                         GetText(Localization0::Warning));
  });
  // If the dialog could not be shown, the caller is still answered and not left waiting.
  if (!isTold) refuse(false);
}

void AdmobManager::ShowInterstitial(std::function<void()> onCloseInter, bool /*isGamePlay*/) {
  OnCloseInter = onCloseInter;
  // VIP levels count from 0, so a level below 0 means no VIP.
  if (ProfileManager::inAppProfile->vipProfile.level() >= 0 || GameMode::Instance().IsTutorial()) {
    if (onCloseInter) onCloseInter();
    return;
  }
  isCacheStateMusic = ProfileManager::settingProfile->IsMusic;
  isCacheStateSound = ProfileManager::settingProfile->IsSound;
}

void AdmobManager::InterstitialAdClosedEvent() {
  Log::Info("Interstitial closed");
  // Calls a copy, so the callback may replace `OnCloseInter` while it runs.
  if (const auto closed = OnCloseInter) closed();
  m_AdsTime = static_cast<float>(RemoteConfigFirebase::Instance()->GetLongValue(
      RemoteConfigFirebase::TIME_SHOW_INTERS, GameConfig::DEFAULT_TIME_SHOW_INTER));
  ProfileManager::settingProfile->IsMusic.setValue(isCacheStateMusic);
  ProfileManager::settingProfile->IsSound.setValue(isCacheStateSound);
}

void AdmobManager::RewardedVideoAdEndedEvent() {
  // Has to come before the closed event, which passes this flag on. `ShowRewardBasedVideo` resets
  // it for the next video.
  isRewarded = true;
  Log::Info("Video ended");
}

void AdmobManager::RewardedVideoAdClosedEvent() {
  Log::Info("Video closed");
  if (const auto closed = OnVideoClosed) closed(isRewarded);
}

}  // namespace game
