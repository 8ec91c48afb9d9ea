/*
 * Fills a row with one game's texts and downloads its icon unless the row already has a texture.
 */
#include "online/promotion/CrossAdsItem.h"

#include "online/promotion/CrossAdsConfig.h"
#include "online/promotion/WyNetworkUtils.h"

namespace game {

void CrossAdsItem::SetAdapter(const AdsItem& adsItem, OnItemClick onClick, int itsIndex) {
  onClickDel = std::move(onClick);
  index = itsIndex;
  // The texts come from the config, so markup in them is removed before the labels show them.
  title->text = WithoutMarkup(adsItem.adsTitle);
  description->text = WithoutMarkup(adsItem.adsDescription);
  if (icon->texture) return;
  const auto show = [this](const CrossAdTextureInfo& info) {
    icon->texture = info.DonwloadedTexture();
  };
  StartRoutine(WyNetworkUtils::DownloadImage({adsItem.adsIconUrl, 0}, show));
}

}  // namespace game
