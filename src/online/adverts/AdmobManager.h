#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <string>
#include <vector>

#include "core/FindOrCreate.h"

namespace game {

// The manager of an earlier advertising network, which is gone. It still starts the promotion of
// our other games in its scene, and answers for videos where there is no `AdiveryManager`.
class AdmobManager : public Component {
 public:
  static AdmobManager& Instance();  // made where the scene has none

  std::vector<int> ListCountryRick{235, 234, 111, 82, 39, 13, 118};
  bool isTest = false;  // for developers
  std::string Android_Key, IOS_Key;

  void RequestInterstitial() { OnCloseInter = nullptr; }
  void RequestRewardBasedVideo() {}
  bool IsVideoReady() const { return false; }
  bool isCountryRick() const { return false; }
  void ShowRewardBasedVideo(std::function<void(bool)> onVideoClosed);
  void ShowInterstitial(std::function<void()> onCloseInter, bool isGamePlay);

  // What a network would tell
  void InterstitialAdReadyEvent() { Log::Info("Interstitial ready"); }
  void InterstitialAdShowSucceededEvent() { Log::Info("Interstitial shown"); }
  void InterstitialAdClickedEvent() { Log::Info("Interstitial clicked"); }
  void InterstitialAdOpenedEvent() { Log::Info("Interstitial opened"); }
  void InterstitialAdClosedEvent();
  void RewardedVideoAdOpenedEvent() { Log::Info("Video opened"); }
  void RewardedVideoAdStartedEvent() { Log::Info("Video started"); }
  void RewardedVideoAvailabilityChangedEvent(bool canShowAd) {
    Log::Info("Video available: ", canShowAd);
  }
  void RewardedVideoAdEndedEvent();
  void RewardedVideoAdClosedEvent();

  void AtStart() override;
  void AfterUpdates() override;

  BOOST_DESCRIBE_CLASS(AdmobManager, (), (ListCountryRick, isTest, Android_Key, IOS_Key), (), ())

 private:
  bool isInit = false;
  bool isRewarded = false;
  bool isCacheStateMusic = false, isCacheStateSound = false;
  float m_AdsTime = 0;  // s until the next interstitial
  std::string m_ApplicationKey;
  std::function<void(bool)> OnVideoClosed;
  std::function<void()> OnCloseInter;
};

}  // namespace game
