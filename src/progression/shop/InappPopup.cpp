/*
 * Runs the shop popup, from filling the tiles to telling the opener that it has closed. OnShow
 * must come before OfferPackWith, since it puts the first starter pack back on the first pack
 * tile. Gems and packs are bought through their own tiles, while gold is traded for gems here in
 * BuyCoin.
 */
#include "progression/shop/InappPopup.h"

#include "menus/shell/CardBase.h"
#include "menus/shell/FormBase.h"
#include "menus/shell/MenuManager.h"
#include "online/analytics/FireBaseManager.h"
#include "progression/Prices.h"
#include "progression/popups/PopupManager.h"
#include "progression/popups/PopupParts.h"
#include "progression/quests/DailyQuestManager.h"
#include "progression/rewards/VipBar.h"
#include "progression/rewards/VipManager.h"
#include "progression/shop/InAppManager.h"
#include "progression/shop/PackTile.h"
#include "progression/shop/SaleManager.h"

namespace game {
namespace {

// One row per gold tile, used both for the labels and for the trade, so the price shown is the
// price charged.
constexpr struct {
  int gold, gems;
} kGoldForGems[] = {{5000, 100},   {10000, 200},   {25000, 500},
                    {50000, 1000}, {100000, 2000}, {250000, 5000}};
constexpr float kRest = 1;  // s without a touch until a tile sells again

}  // namespace

void InappPopup::OnShow(INAPP_TYPE type, std::function<void(bool)> isClosed) {
  Show();
  FireBaseManager::Instance().LogEvent("Show_Inapp");
  isClosed_ = std::move(isClosed);
  for (size_t i = 0; i < std::size(kGoldForGems); ++i) {
    goldTiles.at(i)->txt_Amount->text = Text(kGoldForGems[i].gold);
    goldTiles[i]->txt_Description->text = Text(kGoldForGems[i].gems);
  }
  // Has to precede ShowInApp, which draws the pack tiles from their SKU.
  packSales.at(0)->sku = SKU::STARTERPACK_PACK_0;
  ShowInApp(type);
  ShowCoin();
  vipBar->Show();
  const SaleManager& sales = SaleManager::Instance();
  // A sale on all gem packs has the id -1 and moves none of them to the front.
  if (sales.ValueSale() > 0 && sales.IDSale() >= 0 && sales.IDSale() < std::ssize(ListPacks))
    ListPacks[sales.IDSale()]->PutFirst();
  if (VipManager::GetVipCurrent())
    txtNotf->text = GetText(Localization0::You_will_get_40_vip_points_for_every_spent);
}

void InappPopup::ShowInApp(INAPP_TYPE type) {
  PopupManager::Click();
  // The tab's number indexes both lists, so pages and highlights must be in the order of
  // INAPP_TYPE.
  ShowOnly(objInapp, static_cast<int>(type));
  ShowOnly(imgBtnInapp, static_cast<int>(type));
  if (type != INAPP_TYPE::PACKS) return;
  for (const Ref<PackTile>& pack : packSales) pack->Show();
}

void InappPopup::OfferPackWith(Item item) {
  packSales.at(0)->sku = InAppManager::PackWith(item);
  packSales[0]->Show();
}

void InappPopup::BuyCoin(int tile) {
  const auto [gold, gems] = kGoldForGems[tile];
  const Ref<SceneObject> price = goldTiles.at(tile)->txt_Description->object().parent();
  // The price is hidden for a rest after a purchase, and until it is back the tile does not sell.
  if (!price->isSwitchedOn()) return;
  // Too few gems lead to the gem tab: tile 2 needs 500. ShowInApp clicks by itself, which is why
  // Click comes only after this return.
  if (PopupManager::Owned(Item::Gem) < gems) return ShowInApp(INAPP_TYPE::MS);
  PopupManager::Click();
  // Gold is granted only once the gems have been taken.
  if (!Charge({{Item::Gem, gems}}, "IAP_BuyGold")) return;
  PopupManager::SaveReward(Item::Gold, gold, "IAP_BuyGold");
  DailyQuestManager::Instance().Transfer();
  PopupManager::Instance()->ShowCongratulation(
      std::vector{InforReward{Item::Gold, gold}}, false,
      [price] { PopupManager::Instance()->StartRoutine(HideUntilPause(kRest, price)); });
}

void InappPopup::ShowCoin() {
  txtCoin->text = Text(PopupManager::Owned(Item::Gold));
  txtMS->text = Text(PopupManager::Owned(Item::Gem));
}

void InappPopup::CheckVipLevel() { vipBar->CheckVipLevel(); }

void InappPopup::OnClose() {
  // A second close does nothing, so the form below is not told twice.
  if (!isActive) return;
  WidePopup::OnClose();
  // The callback is taken out before it runs, so it runs once, and it may open the shop again with
  // a new callback without losing that one.
  if (const auto closed = std::exchange(isClosed_, nullptr)) closed(true);
  if (MenuManager::Instance()) MenuManager::Instance()->formCurrent->ReturnFromShop();
}

}  // namespace game
