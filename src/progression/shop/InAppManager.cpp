/*
 * Sells packs through the store and grants what they hold. Obtain asks the store, whose answer
 * marks a starter pack as bought, grants and shows the contents, refreshes the top bar and then
 * runs the caller's callback. ContentsOf supplies both the grant and the cards of a pack tile, so
 * the two follow the same table.
 */
#include "progression/shop/InAppManager.h"

#include <algorithm>
#include <boost/describe/enum_to_string.hpp>

#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "online/OnlineServices.h"
#include "platform/store/Store.h"
#include "progression/popups/Dialog2.h"
#include "progression/popups/PopupManager.h"
#include "progression/popups/PopupParts.h"
#include "progression/shop/PackTile.h"
#include "progression/shop/SaleManager.h"

namespace game {
namespace {

int AmountIn(SKU sku, int listed) {
  // Gem packs take their amount from kGemsOfPack, not from the table, and add the share of the
  // sale: 300 gems at 0.5 become 450. The enumerator's number is the index, so the gem packs must
  // keep their places in SKU.
  if (sku > SKU::GOLD6) return listed;
  const int gems = InAppManager::kGemsOfPack[static_cast<int>(sku)];
  return gems + static_cast<int>(static_cast<float>(gems) * SaleManager::Instance().ValueSale());
}

ProfileStarterPack* StarterPackOf(SKU sku) {
  if (sku < SKU::STARTERPACK_PACK_0 || sku > SKU::STARTERPACK_PACK_2) return nullptr;
  // The three starter packs must stay consecutive in SKU, because the distance from the first is
  // the index.
  return &SaleManager::Instance().profileStarterPacks()[static_cast<int>(sku) -
                                                        static_cast<int>(SKU::STARTERPACK_PACK_0)];
}

}  // namespace

platform::Store* InAppManager::Store() {
  static platform::StandInStore standIn;
  return ProfileManager::unlockAll ? &standIn : platform::Store::installed.get();
}

void InAppManager::Obtain(SKU sku, std::function<void()> obtained) {
  platform::Store* store = Store();
  if (!store)
    return PopupManager::Instance()->ShowDialog(
        nullptr, Dialog2::kMessage, GetText(Localization0::No_Store), GetText(Localization0::Shop));
  // The enumerator's name is what the store is asked for, and also the key in the table of packs,
  // so renaming one affects both.
  store->Obtain(boost::describe::enum_to_string(sku, ""), [sku, obtained](bool isObtained) {
    if (!isObtained) return;
    // Both flags are set before `obtained` runs, so a tile that refreshes itself there already
    // finds the pack sold out. isShowed ends the pack's turn in SaleManager as well.
    if (ProfileStarterPack* pack = StarterPackOf(sku)) {
      pack->isShowed.setValue(true);
      pack->isBuy.setValue(true);
    }
    SaveAndShowListReward(sku);
    RefreshTopBar();
    if (obtained) obtained();
  });
}

std::vector<InforReward> InAppManager::ContentsOf(SKU sku) {
  const auto found = DataLoader::dataPackInApp.find(boost::describe::enum_to_string(sku, ""));
  if (found == DataLoader::dataPackInApp.end()) return {};
  std::vector<InforReward> lines = LinesOf(found->second.reward, found->second.amount);
  for (InforReward& line : lines) line.amount = AmountIn(sku, line.amount);
  return lines;
}

SKU InAppManager::PackWith(Item item) {
  // Walks the enumerators by number, so their order decides which pack wins when several hold the
  // item.
  for (SKU sku = SKU::STARTERPACK_PACK_0; sku <= SKU::DAILYSALE_PACK_10; sku = PackAfter(sku, 1))
    if (std::ranges::count(ContentsOf(sku), item, &InforReward::item)) return sku;
  return SKU::STARTERPACK_PACK_0;
}

void InAppManager::SaveAndShowListReward(SKU sku) {
  const std::vector<InforReward> lines = ContentsOf(sku);
  if (lines.empty()) return Log::Error("Lỗi null Key InAppManager/ShowPopupListReward");
  GrantAll(lines, "IAP");
  PopupManager::Instance()->ShowCongratulation(lines);
}

bool InAppManager::IsSoldOut(SKU sku) {
  const ProfileStarterPack* pack = StarterPackOf(sku);
  // Packs other than starter packs have no profile and can be bought again.
  return pack && pack->isBuy;
}

void InAppManager::FlyerTrackingEvent(const std::string& obj, const std::string& other) {
  Guarded("Attribution", [&] {
    OnlineServices::Instance().attribution->Send(obj, {{obj, other}});
  });
}

}  // namespace game
