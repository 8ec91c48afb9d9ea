/*
 * Turns the weapon, melee, grenade and medkit profiles into one plain record that the loadout can
 * draw without knowing their classes. Each call builds fresh copies, so the caller has to ask
 * again after a purchase or upgrade. An entry's position equals its id, which lets the loadout use
 * saved ids as indices.
 */
#include "menus/loadout/InforWeaponLoadout.h"

#include <algorithm>

#include "core/persistence/ProfileManager.h"
#include "player/BoosterProfile.h"
#include "progression/popups/PopupManager.h"
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/profiles/MeleProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

using List = std::vector<InforWeaponLoadout>;

// Sprites are grouped by rank-ups first and gun id second; the base rank plays no part in the
// picture. A missing group or sprite throws.
List Guns(const std::array<std::shared_ptr<WeaponProfile>, 6>& guns,
          const std::vector<SpriteWeapon>& sprites) {
  List list;
  for (int id = 0; id < std::ssize(guns); ++id) {
    const WeaponProfile& gun = *guns[id];
    list.push_back({.id = id,
                    .nameWeapon = gun.Gun_Value.gunName,
                    .power = gun.Power(),
                    .rankBase = gun.GetRankBase(),
                    .rankUpped = gun.GetRankUpped(),
                    .spriteWeapon = sprites.at(gun.GetRankUpped()).Sprites.at(id),
                    .isUnlock = gun.GetGunBuy()});
  }
  return list;
}

}  // namespace

List InforWeaponLoadout::MainGuns() {
  return Guns(ProfileManager::weaponsRifle, PopupManager::Instance()->sprite_GunMain);
}

List InforWeaponLoadout::SpecialGuns() {
  return Guns(ProfileManager::weaponsSpecial, PopupManager::Instance()->sprite_GunSpecial);
}

// Sets no rankUpped, so a melee weapon's total rank is its base rank.
List InforWeaponLoadout::Melee() {
  List list;
  for (int id = 0; id < std::ssize(ProfileManager::melesProfile); ++id) {
    const MeleProfile& melee = *ProfileManager::melesProfile[id];
    list.push_back({.id = id,
                    .nameWeapon = melee.NAME,
                    .power = melee.Power(),
                    .rankBase = melee.RankBase,
                    .spriteWeapon = PopupManager::Instance()->sprite_Melee.at(id),
                    .isUnlock = melee.Unlock});
  }
  return list;
}

List InforWeaponLoadout::Grenades() {
  List list;
  for (int id = 0; id < std::ssize(ProfileManager::grenadesProfile); ++id) {
    GrenadeProfile& grenade = *ProfileManager::grenadesProfile[id];
    // A negative stock is raised to 0 in the profile itself, not just in the copy.
    grenade.TotalBomb.setValue(std::max(grenade.TotalBomb.Data(), 0));
    // Whole division: if a rank-up took 10 levels, level 19 would still give 1 and level 20 would
    // give 2. Grenades leave isUnlock true, so the loadout can step to one with none in stock.
    const int rank = grenade.LevelUpGrade / GameConfig::WEAPON_LEVEL_RANKUP;
    list.push_back(
        {.id = id,
         .nameWeapon = grenade.NAME_GRENADE,
         .power = grenade.Power(),
         .rankBase = grenade.RankBase,
         .rankUpped = rank,
         .spriteWeapon = PopupManager::Instance()->sprite_Grenade.at(rank).Sprites.at(id),
         .amountCurrent = grenade.TotalBomb,
         .cost = grenade.Price});
  }
  return list;
}

// Rank, power and id keep their defaults, as the loadout shows only name, picture, amount and
// price.
InforWeaponLoadout InforWeaponLoadout::Medkit() {
  const BoosterProfile& boosters = *ProfileManager::boosterProfile;
  return {.nameWeapon = GetText(Localization0::Medkit),
          .spriteWeapon = PopupManager::Instance()->sprite_Health,
          .amountCurrent = boosters.GetItem(EBooster::MEDKIT),
          .cost = boosters.GetItemPrice(EBooster::MEDKIT)};
}

}  // namespace game
