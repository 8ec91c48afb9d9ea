/*
 * Turns the events of an advertising network into the calls that the base class has stored. A
 * completed video merely sets a flag, which the closing handler reads, so completion has to be
 * reported before closing. The calls for a video wait until the next frame, while those for an
 * interstitial run at once.
 */
#include "online/unused/AdmobMediationController.h"

#include "core/EventManager.h"

namespace game {

void AdmobMediationController::HandleRewardBaseVideoCompleted() {
  Log::Info("Reward Video Complete");
  m_IsWatchSuccess = true;
}

void AdmobMediationController::HandleRewardBasedVideoClosed() {
  Log::Info("Video closed; watched: ", m_IsWatchSuccess,
            ", waiting for the reward: ", !!m_WatchVideoSuccessCallback,
            ", for the end: ", !!m_CloseRewardVideoCallback);
  EventManager& events = *EventManager::Instance();
  // The reward is queued ahead of the closing call. Without the iPhone flag a watched video queues
  // no reward here.
  if (isIPhone && m_IsWatchSuccess && m_WatchVideoSuccessCallback)
    events.AddEventNextFrame(m_WatchVideoSuccessCallback);
  if (m_CloseRewardVideoCallback) events.AddEventNextFrame(m_CloseRewardVideoCallback);
}

void AdmobMediationController::OnCloseInterstitialAd() {
  Log::Info("Close interstital ", m_InterstitialAdCloseCallback ? "not null" : "null");
  if (m_InterstitialAdCloseCallback) m_InterstitialAdCloseCallback();
}

void AdmobMediationController::OnAdInterstitialSuccessToLoad() {
  if (m_InterstitialAdLoadSuccessCallback) m_InterstitialAdLoadSuccessCallback();
  Log::Info("Load interstitial success");
}

}  // namespace game
