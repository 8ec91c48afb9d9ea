#pragma once

#include <boost/describe/enum.hpp>
#include <map>
#include <string>

#include "engine/Component.h"
#include "engine/Event.h"
#include "platform/adverts/AdvertBanner.h"
#include "platform/adverts/AdvertPlacard.h"

namespace platform {

// Which adverts there are to show.
enum class AdvertStock { none, rewarded, all };
BOOST_DESCRIBE_ENUM(AdvertStock, none, rewarded, all)

// Stands in for an advertising service: it shows the placards under "templates/Adverts/". A
// request for what is not in stock stays open. A placement that was shown loads again by itself.
class AdvertService : public engine::Component {
 public:
  static constexpr float kLoadTime = 0.5f;  // s

  engine::Event<const std::string&, const std::string&> failed;  // placement, reason
  engine::Event<const std::string&> interstitialLoaded, interstitialClosed, rewardedLoaded;
  engine::Event<const std::string&, bool> rewardedClosed;  // true: it was watched to its end

  void Configure(std::string appId, AdvertStock stock);
  void PrepareInterstitial(const std::string& placement) { Prepare(placement, false); }
  void PrepareRewarded(const std::string& placement) { Prepare(placement, true); }
  bool IsLoaded(const std::string& placement) const;  // none is while an advert shows
  void Show(const std::string& placement);
  AdvertBanner& CreateBanner(std::string placement, AdvertBanner::Edge edge);

  engine::Ref<AdvertPlacard> placard() const { return placard_; }  // that covers the screen now

 private:
  struct Placement {
    bool isRewarded = false;
    bool isLoading = false;
    bool isLoaded = false;
  };

  void Prepare(const std::string& placement, bool isRewarded);

  std::string appId_;
  AdvertStock stock_ = AdvertStock::none;
  std::map<std::string, Placement> placements_;
  engine::Ref<AdvertPlacard> placard_;
};

}  // namespace platform
