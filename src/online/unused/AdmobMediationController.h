/*
 * Adds the advert ids and the event handlers of one network to the stubs of the base class.
 * Requesting and showing are inherited unchanged, so nothing here loads an advert, and the
 * handlers act when something outside calls them. Those for rewarded videos use calls stored
 * through the base methods; several others just write to the log.
 */
#pragma once

#include <string>

#include "engine/Log.h"
#include "online/unused/AdsMediationController.h"

namespace game {

class AdmobMediationController : public AdsMediationController {
 public:
  std::string m_AndroidAdmobID_Intertitial, m_AndroidAdmobID_Interstitial_NoCap;
  std::string m_AndroidAdmobID_RewardVideo;
  std::string m_IOSAdmobID_Interstitial, m_IOSAdmobID_Interstitial_NoCap, m_IOSAdmobID_RewardVideo;
  bool isIPhone = false;  // there the reward is given only when the video closes

  // Unlike the base method, this one drops its three calls, so initialising through it leaves the
  // interstitial handlers with nothing to pass on.
  void InitInterstitialAd(Callback, Callback, Callback) override {}
  const std::string& GetInterstitialAdUnit() const { return m_AndroidAdmobID_Intertitial; }

  // What a network would tell
  void HandleRewardBaseVideoCompleted();
  void HandleRewardBasedVideoClosed();
  void HandleRewardBasedVideoLeftApplication() { Log::Info("Reward Left Application"); }
  void HandleRewardBasedVideoStarted() { Log::Info("Start video success"); }
  void HandleRewardBasedVideoOpened() { Log::Info("Opened video success"); }
  void HandleRewardBasedVideoLoaded() { Log::Info("Load video success"); }
  void OnCloseInterstitialAd();
  void OnAdInterstitialSuccessToLoad();
  void OnInterstialAdOpening() { Log::Info("Show Interstitial success"); }

  BOOST_DESCRIBE_CLASS(AdmobMediationController, (AdsMediationController),
                       (m_AndroidAdmobID_Intertitial, m_AndroidAdmobID_Interstitial_NoCap,
                        m_AndroidAdmobID_RewardVideo, m_IOSAdmobID_Interstitial,
                        m_IOSAdmobID_Interstitial_NoCap, m_IOSAdmobID_RewardVideo, isIPhone),
                       (), ())

 private:
  // Carries the completion of a video over to the closing handler, which gets no such word itself.
  bool m_IsWatchSuccess = false;
};

}  // namespace game
