/*
 * Lets the promoted games take turns on one floating button. ShowAd places the button and forgets
 * the time of the last change, so the next physics step that finds a configuration picks a game at
 * once; later steps change it when the configured duration has passed. Pictures, games and timers
 * are lists of CrossAdsManager that are read here with one common index, so they must keep the
 * same order.
 */
#include "online/promotion/FloatAdManager.h"

#include "engine/ui/Canvas.h"
#include "online/promotion/CrossAdsManager.h"
#include "online/promotion/WyDebug.h"

namespace game {

void FloatAdManager::ShowAd(Vec2 atPos, Vec2 size) {
  const float unitsPerPixel = Canvas::kHeight / world().services.device->ScreenSize().y;
  floatAdButton->SetAnchoredPosition(atPos * unitsPerPixel);
  floatAdButton->size = size * unitsPerPixel;
  adShowLastTime.reset();
  isEnabled = true;
  // A picture left from an earlier turn can be shown at once; without one the button waits until
  // ShowNext finds a game that has its picture.
  if (adsIcon->texture) floatAdButton->object().Switch(true);
}

void FloatAdManager::EachPhysicsStep() {
  if (!isEnabled) return floatAdButton->object().Switch(false);
  CrossAdsManager& promotion = CrossAdsManager::Instance();
  if (!promotion.Config || !promotion.Config->adsList) return floatAdButton->object().Switch(false);
  const float now = static_cast<float>(world().frameNumber()) * kFrameTime;
  if (adShowLastTime && now - *adShowLastTime <= promotion.Config->changeAdsDuration) return;
  adShowLastTime = now;
  ShowNext(promotion);
}

void FloatAdManager::ShowNext(CrossAdsManager& promotion) {
  const int index = GetNextAdIndex(promotion);
  if (WyDebug::Instance().enableLog) WyDebug::Write(Text("adIndex Showed: ", index));
  const bool hasPicture = index >= 0 && promotion.CachedTexture[index];
  floatAdButton->object().Switch(hasPicture);
  if (!hasPicture) return adsUrl_.clear();
  adsUrl_ = promotion.CachedAdsItem[index].adsUrl;
  adsIcon->texture = promotion.CachedTexture[index];
}

// With weights 2 and 1, both timers at 1 and a duration of 10, the quotients 0.5 and 1 pick the
// first game, whose timer becomes 11; next, 5.5 against 1 picks the second. On a tie the earlier
// game wins.
int FloatAdManager::GetNextAdIndex(CrossAdsManager& cm) {
  int next = -1;
  float least = 2147483648.0f;
  for (int i = 0; i < std::ssize(cm.CachedShowedAdTimer); ++i) {
    const float weight = cm.CachedAdsItem[i].percentage;
    if (weight <= 0 || cm.CachedShowedAdTimer[i] / weight >= least) continue;
    least = cm.CachedShowedAdTimer[i] / weight;
    next = i;
  }
  // The whole turn is charged in advance, before ShowNext looks for the picture, so a game whose
  // picture is still absent uses up its turn with the button hidden.
  if (next >= 0) cm.CachedShowedAdTimer[next] += cm.Config->changeAdsDuration;
  return next;
}

float FloatAdManager::RightEdge() const {
  if (!floatAdButton->isActive()) return 0;
  return floatAdButton->anchoredPosition().x + floatAdButton->Width();
}

void FloatAdManager::OnClickFloatAds() { WyNetworkUtils::OpenStoreLink(adsUrl_); }

}  // namespace game
