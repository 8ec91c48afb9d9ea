/*
 * Decides whether a player fits an offer by days, country, purse and what he lacks. FilterUser::OK
 * asks NotOwn::OK, which asks each weapon in turn.
 */
#include "progression/unused/FilterUser.h"

#include <algorithm>

#include "core/persistence/InforCharactor.h"
#include "core/persistence/ProfileManager.h"
#include "progression/popups/PopupManager.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game::InappPopupManager {

bool Weapon::OK() const {
  // An unknown type fails, and with it the whole NotOwn that lists it.
  if (Type != 0 && Type != 1) return false;
  return !(Type == 0 ? ProfileManager::weaponsRifle : ProfileManager::weaponsSpecial)
              .at(ID)
              ->GetGunBuy();
}

bool NotOwn::OK() const {
  if (character && ProfileManager::InforChars.at(character->ID)->IsUnLocked) return false;
  // An empty list passes, so a NotOwn without character and weapons lets everyone through.
  return std::ranges::all_of(weapons, &Weapon::OK);
}

bool FilterUser::OK(int playDaysCurrent, int notPlayDaysCurrent,
                    const std::string& CountryCurrent) const {
  // A least of 3 passes 3 but not 2.
  const auto reaches = [](int value, int least) { return least == -1 || value >= least; };
  return reaches(notPlayDaysCurrent, notPlayDays) && reaches(playDaysCurrent, PlayDays) &&
         (Country.empty() || Country == CountryCurrent) &&
         reaches(PopupManager::Owned(Item::Gem), ownMS) &&
         reaches(PopupManager::Owned(Item::Gold), ownCoin) && (!notOwn || notOwn->OK());
}

}  // namespace game::InappPopupManager
