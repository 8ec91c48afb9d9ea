/*
 * Drives the floating advert and the advert list of CrossAdsManager by hand. At the start it
 * preloads from the address in the settings, after SampleGames has filled the manager if that is
 * empty, and a fixed wait later it shows the floating advert.
 */
#include "tools/harnesses/CrossAdsTest.h"

#include <string>

#include "engine/World.h"
#include "online/OnlineServices.h"
#include "online/promotion/CrossAdsManager.h"
#include "tools/harnesses/SampleGames.h"

namespace game {
namespace {

constexpr float kLoadingTime = 5;  // s

const std::string& Address() { return OnlineServices::Instance().settings.promotionAndroid; }

}  // namespace

void CrossAdsTest::AtStart() {
  if (Address().empty()) SampleGames::Promote();
  CrossAdsManager::Instance().Preload(Address(), Address());
  After(kLoadingTime, [this] { TestShowFloatAd(); });
}

void CrossAdsTest::EachFrame() {
  if (!world().input.WentDown(Key::Space)) return;
  // The first press turns this to true, so the manager gets false.
  ishiding = !ishiding;
  CrossAdsManager::Instance().CheckShowOnLoad(!ishiding);
}

void CrossAdsTest::TestShowFloatAd() {
  ishiding = false;
  CrossAdsManager::Instance().ShowFloatAds();
}

void CrossAdsTest::TestHideFloatAd() { CrossAdsManager::Instance().HideFloatAds(); }

void CrossAdsTest::TestShowAdList() {
  CrossAdsManager::Instance().ShowAdList();
  // The list is opened first, because PaintList looks for rows that are already there.
  if (Address().empty()) SampleGames::PaintList();
}

void CrossAdsTest::TestHideAdList() { CrossAdsManager::Instance().HideAdList(); }

void CrossAdsTest::LoadNextSceneWithoutCanvas() { world().LoadScene("CrossAdTest3"); }

}  // namespace game
