/*
 * Keeps a state for each placement, which goes from loading to loaded and, once shown, back to
 * loading. `Configure` must come before `Prepare`, since an empty app id is refused. `Show` opens
 * a placard whose closing callback prepares the placement again and then reports the closing.
 */
#include "platform/adverts/AdvertService.h"

#include "engine/data/SceneFiles.h"

namespace platform {

void AdvertService::Configure(std::string appId, AdvertStock stock) {
  appId_ = std::move(appId);
  stock_ = stock;
}

void AdvertService::Prepare(const std::string& id, bool isRewarded) {
  if (appId_.empty()) return failed(id, "the service is not configured");
  Placement& placement = placements_[id];
  if (placement.isLoading || placement.isLoaded) return;
  placement = {.isRewarded = isRewarded, .isLoading = true};
  // Relies on the order none < rewarded < all. With `rewarded` in stock an interstitial stops
  // here, still marked as loading, so asking again returns above without an event.
  if (stock_ < (isRewarded ? AdvertStock::rewarded : AdvertStock::all)) return;
  After(kLoadTime, [this, id, isRewarded] {
    placements_[id] = {.isRewarded = isRewarded, .isLoaded = true};
    (isRewarded ? rewardedLoaded : interstitialLoaded)(id);
  });
}

bool AdvertService::IsLoaded(const std::string& id) const {
  const auto found = placements_.find(id);
  return !placard_ && found != placements_.end() && found->second.isLoaded;
}

void AdvertService::Show(const std::string& id) {
  if (!IsLoaded(id)) return failed(id, "no advert is loaded");
  // Cleared before the placard closes, because `Prepare` in the callback would otherwise return
  // early and load nothing.
  placements_[id].isLoaded = false;
  const bool isRewarded = placements_[id].isRewarded;
  placard_ = engine::CreateFromTemplate("Adverts/Placard", object())->Find<AdvertPlacard>();
  placard_->Begin(isRewarded, [this, id, isRewarded](bool isWatched) {
    Prepare(id, isRewarded);
    if (isRewarded) {
      rewardedClosed(id, isWatched);
    } else {
      interstitialClosed(id);
    }
  });
}

AdvertBanner& AdvertService::CreateBanner(std::string placement, AdvertBanner::Edge edge) {
  AdvertBanner& banner = object().Add<AdvertBanner>();
  banner.placement = std::move(placement);
  banner.edge = edge;
  banner.isInStock = stock_ == AdvertStock::all;
  return banner;
}

}  // namespace platform
