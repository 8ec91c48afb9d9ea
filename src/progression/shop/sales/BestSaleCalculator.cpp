/*
 * Chooses which sale tile a popup shows and closes the popup once the tile's pack is obtained.
 * OnShow offers the gems, while SaleWeapon and SaleCharacter look for the first fitting tile by
 * the player's guns and soldiers. Two saved counters move on, one at the first showing of a day
 * and one at each real closing.
 */
#include "progression/shop/sales/BestSaleCalculator.h"

#include "core/persistence/InforCharactor.h"
#include "core/persistence/ProfileManager.h"
#include "progression/daily/SavedDay.h"
#include "progression/popups/PopupParts.h"
#include "progression/shop/SaleManager.h"
#include "progression/shop/sales/BestSale.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

constexpr std::string_view KeySaveToday = "com.mirodane.kelvastor2.BestSaleCalculator.SaveToday";
constexpr std::string_view KeyIDShow = "com.mirodane.kelvastor2.BestSaleCalculator.IDShow";
constexpr std::string_view KeyTestIOSReview = "com.zandor.quillet.test.iap";

// A missing key counts as first. With -1 and 2 the saved values run 0, 1, 2 and then 0 again.
void CountRound(std::string_view key, int first, int last) {
  Preferences& saved = World::Current().preferences;
  const int count = saved.GetInt(key, first);
  saved.Set(key, count >= last ? 0 : count + 1);
}

}  // namespace

void BestSaleCalculator::OnShow() {
  Show();
  if (SavedDay last(KeySaveToday, SavedDay::Plain); last.IsNewDay()) {
    last.Set();
    CountRound(KeyIDShow, -1, 2);
  }
  saleGem->OnShow([this] { OnClose(); });
}

void BestSaleCalculator::OnClose() {
  // A second call must not move the counter below once more.
  if (!isActive) return;
  WidePopup::OnClose();
  RefreshTopBar();
  for (const Ref<BestSale>& tile : ListWeaponPopup) tile->OnClose();
  CountRound(KeyTestIOSReview, 0, 4);
}

// The first gun that he can still rank up, or else the last one that he lacks.
bool BestSaleCalculator::SaleWeapon() {
  int chosen = -1;
  for (int i = 0; i < std::ssize(ListWeaponPopup); ++i) {
    const WeaponProfile& gun = *ProfileManager::weaponsRifle.at(i);
    // If gun 0 is owned at rank 2, gun 1 is lacking and gun 2 is owned at rank 1, then 0 is passed
    // over, 1 is noted, and 2 replaces it and ends the search.
    if (gun.GetGunBuy() && gun.GetRankUpped() >= 2) continue;
    chosen = i;
    if (gun.GetGunBuy()) break;
  }
  if (chosen >= 0) ListWeaponPopup[chosen]->OnShow([this] { OnClose(); });
  return chosen >= 0;
}

bool BestSaleCalculator::SaleCharacter() {
  for (size_t i = 0; i < ListCharPopup.size(); ++i) {
    // The first soldier has no tile, so tile 0 belongs to soldier 1.
    if (ProfileManager::InforChars.at(i + 1)->IsUnLocked) continue;
    ListCharPopup[i]->OnShow([this] {
      SaleManager::Instance().TurnOffSaleServer();
      OnClose();
    });
    return true;
  }
  return false;
}

}  // namespace game
