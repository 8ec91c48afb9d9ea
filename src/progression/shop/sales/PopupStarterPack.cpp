/*
 * Opens the starter pack popup with either a single pack or all of them, and switches the other
 * view off. Each view reports back through its OnClose, which the popup sets before showing it.
 */
#include "progression/shop/sales/PopupStarterPack.h"

#include "progression/shop/PackTile.h"
#include "progression/shop/SaleManager.h"

namespace game {

void PackStarterPackSingle::OnShow(int ID, std::function<void()> obtained) {
  object().Switch(true);
  pack->sku = PackAfter(SKU::STARTERPACK_PACK_0, ID);
  pack->Show(std::move(obtained));
}

void PackStarterPackSingle::OnBack() {
  object().Switch(false);
  OnClose();
}

void PackStarterPackAll::OnShow() {
  object().Switch(true);
  for (const Ref<PackTile>& pack : packs) pack->Show();
}

void PackStarterPackAll::OnBack() {
  OnClose();
  object().Switch(false);
}

void PopupStarterPack::OnShowPack(bool isInGamePlay) {
  Show();
  // During play, or without the view for all packs, the single pack is shown even if isShowAll is
  // set.
  if (SaleManager::Instance().isShowAll && !isInGamePlay && packShowAll) {
    OnShowAll();
  } else {
    OnShow1();
  }
}

void PopupStarterPack::OnShow1() {
  const int id = SaleManager::Instance().IDStarterPack;
  // IDStarterPack must name a pack here, as at() throws for -1. The display is counted before the
  // pack appears.
  IntProfileData& displays = SaleManager::Instance().profileStarterPacks().at(id).CountDisplay;
  displays.setValue(displays + 1);
  if (packShowAll) packShowAll->object().Switch(false);
  packSingle->OnClose = [this] { OnClose(); };
  packSingle->OnShow(id, [this] {
    OnClose();
    if (obtained) obtained();
  });
}

void PopupStarterPack::OnShowAll() {
  packSingle->object().Switch(false);
  packShowAll->OnClose = [this] { OnClose(); };
  packShowAll->OnShow();
}

}  // namespace game
