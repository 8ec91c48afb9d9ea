/*
 * Works out which weapons are worth a visit to the shop, from the profiles and from what the
 * player can pay. CheckTipAll asks CheckTipTab for each tab, that one asks CheckTipWeapon for each
 * weapon, and the overload of Check for the kind of profile sets the flags. On the way up each
 * answer is reduced to its entry 0. No result is stored, so a call reflects the profiles as they
 * are at that moment.
 */
#include "menus/shell/ShopTips.h"

#include "core/persistence/ProfileManager.h"
#include "engine/Log.h"
#include "menus/shell/Tips.h"
#include "menus/weapons/InforWeapon.h"
#include "progression/Prices.h"
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/profiles/MeleProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

// The level is tested first, so no price is asked for past WEAPON_LEVEL_MAX_2. A price of 0 counts
// as no upgrade, not as a free one.
bool CanPayNext(const UpgradePrices& prices, int level) {
  return level < GameConfig::WEAPON_LEVEL_MAX_2 && prices.ValueUpgrade(level + 1) > 0 &&
         tips::IsAffordable(prices, level + 1);
}

void Check(const WeaponProfile& gun, std::vector<bool>& found) {
  const GunValue& value = gun.Gun_Value;
  if (gun.GetGunBuy()) {
    const int level = gun.GetLevelUpgrade();
    const int rank = gun.GetRankUpped();
    // At most one of these two is set: IsBelowCap needs level + 1 below the cap of the rank,
    // CanRankUp needs it equal.
    found[ShopTips::Upgrade] = CanPayNext(value, level) && tips::IsBelowCap(level, rank);
    found[ShopTips::RankUp] = tips::CanRankUp(level, rank, value.CostRankUp, value.CurrencyRankUp);
    return;
  }
  // For gold the price of level 0 must be affordable. With another currency the number needed is
  // kFragmentsToUnlock, and the price of level 0 only has to be above 0.
  const bool holdsPrice = value.CurrencyUnlock == Item::Gold
                              ? tips::IsAffordable(value, 0)
                              : CanAfford({value.CurrencyUnlock, InforWeapon::kFragmentsToUnlock});
  found[ShopTips::UnlockByFragments] = value.ValueUpgrade(0) > 0 && holdsPrice;
  found[ShopTips::UnlockByGems] = value.GemPrice > 0 && CanAfford({Item::Gem, value.GemPrice});
}

void Check(const MeleProfile& melee, std::vector<bool>& found) {
  if (melee.Unlock) {
    found[ShopTips::Upgrade] = CanPayNext(melee, melee.LevelUpGradeMelee);
  } else {
    const int price = melee.ValueUpgrade(0);
    found[ShopTips::UnlockByGems] = price > 0 && CanAfford({Item::Gem, price});
  }
}

// A grenade gains its ranks with ordinary upgrades.
void Check(const GrenadeProfile& grenade, std::vector<bool>& found) {
  const int level = grenade.LevelUpGrade;
  // If a rank took 10 levels, level 9 would give (9 + 1) % 10 == 0 and set RankUp, while level 8
  // would set Upgrade.
  const bool gainsRank = (level + 1) % GameConfig::WEAPON_LEVEL_RANKUP == 0;
  found[gainsRank ? ShopTips::RankUp : ShopTips::Upgrade] = CanPayNext(grenade, level);
}

// False: there is no such tab.
template <class Visit>
bool VisitTab(ETypeWeapon tab, const Visit& visit) {
  switch (tab) {
    case ETypeWeapon::PRIMARY:
      return visit(ProfileManager::weaponsRifle), true;
    case ETypeWeapon::SPECIAL:
      return visit(ProfileManager::weaponsSpecial), true;
    case ETypeWeapon::KNIFE:
      return visit(ProfileManager::melesProfile), true;
    case ETypeWeapon::GRENADE:
      return visit(ProfileManager::grenadesProfile), true;
  }
  return false;
}

}  // namespace

std::vector<bool> ShopTips::CheckTipWeapon(ETypeWeapon indexTab, int indexWeapon) {
  std::vector<bool> found(kTipCount);
  const auto check = [&](const auto& weapons) {
    // An index outside the list leaves every flag false and logs nothing.
    if (indexWeapon >= 0 && indexWeapon < std::ssize(weapons)) Check(*weapons[indexWeapon], found);
  };
  if (!VisitTab(indexTab, check)) Log::Error("Lỗi CheckTipWeapon() trong ShopTip");
  return tips::SumUp(found);
}

std::vector<bool> ShopTips::CheckTipTab(ETypeWeapon indexTab) {
  // Entry 0 is kept free for the sum, so weapon i stands at entry i + 1.
  std::vector<bool> found{false};
  const auto check = [&](const auto& weapons) {
    for (int i = 0; i < std::ssize(weapons); ++i) found.push_back(CheckTipWeapon(indexTab, i)[Any]);
  };
  if (!VisitTab(indexTab, check)) Log::Error("Lỗi CheckTipTab() trong ShopTip");
  return tips::SumUp(found);
}

std::vector<bool> ShopTips::CheckTipAll() {
  using enum ETypeWeapon;
  std::vector<bool> found{false};
  for (const ETypeWeapon tab : {PRIMARY, SPECIAL, KNIFE, GRENADE})
    found.push_back(CheckTipTab(tab)[Any]);
  return tips::SumUp(found);
}

}  // namespace game
