/*
 * Makes the strip some time after `Load`, and keeps the wish to show it apart from the strip, so
 * `Show` and `Hide` also count before loading ends.
 */
#include "platform/adverts/AdvertBanner.h"

#include "engine/data/SceneFiles.h"
#include "platform/adverts/AdvertService.h"

namespace platform {

void AdvertBanner::Load() {
  if (isInStock) After(AdvertService::kLoadTime, [this] { FinishLoading(); });
}

void AdvertBanner::FinishLoading() {
  const char* look = edge == Edge::Top ? "Adverts/TopBanner" : "Adverts/Banner";
  // Loading again keeps the strip that is there.
  if (!strip_) strip_ = engine::CreateFromTemplate(look, object());
  if (!strip_) return failed("there is nothing to show");
  strip_->Switch(isShown_);
  loaded();
}

void AdvertBanner::SetShown(bool isShown) {
  isShown_ = isShown;
  if (strip_) strip_->Switch(isShown);
}

}  // namespace platform
