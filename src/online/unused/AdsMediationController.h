/*
 * Gives the game one interface for interstitial and rewarded adverts that works without a network.
 * The methods that take calls mostly store them, the requests do nothing, and the questions
 * whether an advert is loaded answer no. A derived class may override any of these and run the
 * stored calls when its events arrive.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Keeps the calls that wait for an advertising network. It has none.
class AdsMediationController : public Component {
 public:
  using Callback = std::function<void()>;

  bool IsActive = false;
  bool IsInited = false;

  virtual void Init() { IsInited = true; }
  // A second call replaces all three, even with empty ones.
  virtual void InitInterstitialAd(Callback closed, Callback loadFailed, Callback loaded) {
    m_InterstitialAdCloseCallback = std::move(closed);
    m_InterstitialAdLoadFailCallback = std::move(loadFailed);
    m_InterstitialAdLoadSuccessCallback = std::move(loaded);
  }
  // The call is neither kept nor run, so a caller must not make its progress depend on it.
  virtual void ShowInterstitialAd(Callback /*closed*/) {}
  virtual void RequestInterstitialAd() {}
  virtual bool IsInterstitialLoaded() const { return false; }
  virtual void InitRewardVideoAd(Callback closed, Callback loadFailed) {
    m_CloseRewardVideoCallback = std::move(closed);
    m_LoadRewardVideoFailedCallback = std::move(loadFailed);
  }
  virtual void RequestRewardVideoAd() {}
  // Both are stored and neither is run here; the outcome has to come from a derived class.
  virtual void ShowRewardVideoAd(Callback watched, Callback failed) {
    m_WatchVideoSuccessCallback = std::move(watched);
    m_WatchVideoFailCallback = std::move(failed);
  }
  virtual bool IsRewardVideoLoaded() const { return false; }

  BOOST_DESCRIBE_CLASS(AdsMediationController, (), (IsActive), (), ())

 protected:
  // These stay empty until an initialising or showing method fills them. Test one before running
  // it, since calling an empty std::function throws std::bad_function_call.
  Callback m_InterstitialAdCloseCallback, m_InterstitialAdLoadFailCallback;
  Callback m_InterstitialAdLoadSuccessCallback;
  Callback m_WatchVideoSuccessCallback, m_WatchVideoFailCallback;
  Callback m_CloseRewardVideoCallback, m_LoadRewardVideoFailedCallback;
};

}  // namespace game
