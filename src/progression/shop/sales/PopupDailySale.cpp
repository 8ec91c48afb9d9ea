/*
 * Shows either a daily pack or the double gem notice in one popup. Both pack entries go through
 * ShowPack, which sets the product before the tile is shown and closes the popup once the pack is
 * obtained.
 */
#include "progression/shop/sales/PopupDailySale.h"

#include "core/persistence/ProfileManager.h"
#include "online/promotion/CrossAdsManager.h"
#include "progression/popups/PopupManager.h"
#include "progression/popups/PopupParts.h"
#include "progression/shop/DailySaleProfile.h"
#include "progression/shop/PackTile.h"

namespace game {

void PopupDailySale::OnShowDailySale() {
  const int id = ProfileManager::dailySaleProfile->ID;
  // An ID of -1 means the pack is taken, so nothing opens. A saved ID past the last pack is cut
  // down to the last.
  if (id >= 0) ShowPack(std::min(id, DailySaleProfile::kPacks - 1), true);
}

void PopupDailySale::OnShowDailySaleRandom() {
  ShowPack(RandomBelow(0, DailySaleProfile::kPacks - 1), false);
}

void PopupDailySale::ShowPack(int id, bool isOfTheDay) {
  Show();
  ObjOverrideDailySale->Switch(false);
  packDailySale->sku = PackAfter(SKU::DAILYSALE_PACK_0, id);
  packDailySale->Show([this, isOfTheDay] {
    // Only the pack of the day uses up the daily offer; a random one leaves ID as it was.
    if (isOfTheDay) ProfileManager::dailySaleProfile->ID.setValue(-1);
    if (obtained) obtained();
    OnClose();
  });
}

void PopupDailySale::OnShowDoubleGem() {
  Show();
  packDailySale->object().Switch(false);
  ObjOverrideDailySale->Switch(true);
}

void PopupDailySale::ShowInapp(INAPP_TYPE type) {
  CrossAdsManager::Instance().HideFloatAds();
  object().SetLocalScale({0, 0});
  // The result is ignored, so this popup closes whether or not anything was bought.
  PopupManager::Instance()->ShowInapp(type, [this](bool) {
    RefreshTopBar();
    OnClose();
  });
}

void PopupDailySale::AfterUpdates() {
  WidePopup::AfterUpdates();
  if (txtCountdownDailySale) txtCountdownDailySale->text = Text('(', TimeLeftToday(), ')');
}

}  // namespace game
