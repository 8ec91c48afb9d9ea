/*
 * Makes room for the floating advert: frame by frame the given room follows the wanted one at a
 * limited speed, and the layout then shrinks and shifts the panel by what has been given so far.
 */
#include "online/promotion/FitBesideFloatAd.h"

#include <algorithm>

#include "online/promotion/FloatAdManager.h"

namespace game {

void FitBesideFloatAd::EachFrame() {
  constexpr float kSpeed = 600;  // interface units a second
  // The maximum keeps the largest edge seen, so the panel does not slide back when the button is
  // hidden or gets narrower.
  if (const Ref<FloatAdManager> advert = world().FindFirst<FloatAdManager>())
    wanted_ = std::max(wanted_, advert->RightEdge() - margin);
  given_ = std::min(given_ + kSpeed * FrameTime(), wanted_);
}

void FitBesideFloatAd::Arrange() {
  const float room = UiRect::Of(*object().parent()).Width();
  const float scale = std::min((room - given_) / rect().Width(), 1.0f);
  const float freeAtLeft = (room - rect().Width() * scale) / 2;
  object().SetLocalScale({scale, scale});
  // With a room of 1000, a width of 800 and 200 given, the scale stays 1 and 100 is free at the
  // left, so a shift of 100 is enough.
  rect().SetAnchoredPosition({std::max(given_ - freeAtLeft, 0.0f), 0});
}

}  // namespace game
