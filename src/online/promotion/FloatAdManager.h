#pragma once

#include <optional>
#include <string>

#include "core/Singleton.h"
#include "engine/ui/RawImage.h"
#include "engine/ui/UiRect.h"

namespace game {

class CrossAdsManager;

// The floating button, on which our other games take turns.
class FloatAdManager : public Singleton<FloatAdManager> {
 public:
  Ref<RawImage> adsIcon;
  Ref<UiRect> floatAdButton;

  void ShowAd(Vec2 atPos, Vec2 size);  // pixels, from the bottom left
  void HideAd() { isEnabled = false; }
  // The one that has been shown least for its weight; -1: none has a weight.
  static int GetNextAdIndex(CrossAdsManager& cm);
  void OnClickFloatAds();
  float RightEdge() const;  // interface units from the left; 0 while nothing floats

  void EachPhysicsStep() override;

  BOOST_DESCRIBE_CLASS(FloatAdManager, (), (adsIcon, floatAdButton, OnClickFloatAds), (), ())

 private:
  void ShowNext(CrossAdsManager& promotion);

  std::string adsUrl_;  // of the game that is shown
  bool isEnabled = false;
  std::optional<float> adShowLastTime;  // s since the program began
};

}  // namespace game
