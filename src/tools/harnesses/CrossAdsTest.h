#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "core/Game.h"
#include "engine/World.h"
#include "online/OnlineServices.h"
#include "online/promotion/CrossAdsManager.h"

namespace game {

// Shows and hides the promotion of our other games, by buttons and the space key.
class CrossAdsTest : public Component {
 public:
  bool ishiding = false;

  void TestShowFloatAd() {
    ishiding = false;
    CrossAdsManager::Instance().ShowFloatAds();
  }
  void TestHideFloatAd() { CrossAdsManager::Instance().HideFloatAds(); }
  void TestShowAdList() { CrossAdsManager::Instance().ShowAdList(); }
  void TestHideAdList() { CrossAdsManager::Instance().HideAdList(); }
  void LoadNextSceneWithoutCanvas() { world().LoadScene("CrossAdTest3"); }

  void AtStart() override {
    constexpr float kLoadingTime = 5;  // s
    const std::string& address = OnlineServices::Instance().settings.promotionAndroid;
    CrossAdsManager::Instance().Preload(address, address);
    After(kLoadingTime, [this] { TestShowFloatAd(); });
  }
  void EachFrame() override {
    if (!world().input.WentDown(Key::Space)) return;
    ishiding = !ishiding;
    CrossAdsManager::Instance().CheckShowOnLoad(!ishiding);
  }

  BOOST_DESCRIBE_CLASS(CrossAdsTest, (),
                       (TestShowFloatAd, TestHideFloatAd, TestShowAdList, TestHideAdList,
                        LoadNextSceneWithoutCanvas),
                       (), ())
};

}  // namespace game
