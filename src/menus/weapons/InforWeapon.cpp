/*
 * Turns the stored profiles of guns, melee weapons and grenades into one plain record,
 * InforWeapon, that the weapon form can show. Read picks a reader by tab; the reader copies the
 * profile's fields, then adds power and upgrade price, pictures and the list of properties. These
 * later steps read the level, rank and lock state already in the record, so those must be filled
 * in first. Levels and ranks count from zero.
 */
#include "menus/weapons/InforWeapon.h"

#include "core/data/AtLevel.h"
#include "core/persistence/ProfileManager.h"
#include "progression/popups/PopupManager.h"
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/profiles/MeleProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

using enum PropertiesWeapon::Kind;

// A level is an index into the rows of values, so this one is read like any other.
constexpr int kLastLevel = GameConfig::WEAPON_LEVEL_MAX_2;
constexpr int kLevelsOfRank = GameConfig::WEAPON_LEVEL_RANKUP;
constexpr int kLastRank = 2;

// Indexed by PropertiesWeapon::Kind, so the order must follow that enum; a new kind needs its
// title at the same place.
constexpr Localization0 kTitles[] = {
    Localization0::Damage, Localization0::Firerate, Localization0::Critical, Localization0::Ammo,
    Localization0::Range,  Localization0::Time,     Localization0::Speed};

// Takes any callable from level to number, so rows and computed values share one path. valueMax is
// not set here, since it compares the weapons of a whole tab.
template <class ByLevel>
void AddProperty(InforWeapon& weapon, PropertiesWeapon::Kind kind, const ByLevel& at) {
  // The last level of the next rank, or of the last rank if there is no next. With 10 levels to a
  // rank, rankUpped 0 gives (1 + 1) * 10 - 1 = 19, and rankUpped 2 stays at (2 + 1) * 10 - 1 = 29.
  const int endOfNextRank = (std::min(weapon.rankUpped + 1, kLastRank) + 1) * kLevelsOfRank - 1;
  const auto value = [&at](int level) { return static_cast<float>(at(level)); };
  weapon.properties.push_back(
      {.kind = kind,
       .title = GetText(kTitles[kind]),
       .valueCurrent = value(weapon.levelWeapon),
       .valueNext = weapon.IsAtLastLevel() ? 0 : value(weapon.levelWeapon + 1),
       .valueMineMax = value(kLastLevel),
       .valueNextRank = value(endOfNextRank)});
}

void AddProperty(InforWeapon& weapon, PropertiesWeapon::Kind kind, const std::vector<float>& row) {
  AddProperty(weapon, kind, [&row](int level) { return AtLevel(row, level); });
}

// Profile and prices are separate parameters because a gun keeps its prices in Gun_Value, while
// melee weapons and grenades serve as both.
template <class Profile>
void ReadGrowth(InforWeapon& weapon, const Profile& profile, const UpgradePrices& prices) {
  const int next = weapon.levelWeapon + 1;
  weapon.power = profile.Power();
  weapon.powerNext = weapon.IsAtLastLevel() ? 0 : profile.PowerByLevel(next);
  weapon.powerMax = profile.PowerByLevel(kLastLevel);
  // At the last level the price is -1, which tells "no upgrade" from one that costs nothing.
  weapon.SetCostUpgrade(prices.GetItemID(next),
                        weapon.IsAtLastLevel() ? -1 : prices.ValueUpgrade(next));
}

// A locked weapon is shown as it looks at its last rank. At that rank the next picture is the same
// one, since the index stops at kLastRank.
void ReadPictures(InforWeapon& weapon, const std::vector<SpriteWeapon>& byRank) {
  const int rank = weapon.isUnlock ? weapon.rankUpped : kLastRank;
  weapon.spriteWeapon = byRank.at(rank).Sprites.at(weapon.id);
  weapon.spriteWeaponNext = byRank.at(std::min(rank + 1, kLastRank)).Sprites.at(weapon.id);
}

// Leaves isEquiped false; ReadMainGun sets it afterwards for rifles.
InforWeapon ReadGun(int id, const WeaponProfile& gun, const std::vector<SpriteWeapon>& pictures) {
  const GunValue& value = gun.Gun_Value;
  // The rank-up cost is read from entry 0 or 1, the two steps between three ranks; at the last
  // rank entry 1 is read again, to stay in range. Level 0 of the upgrade prices is the price in
  // gold of unlocking.
  InforWeapon weapon{.id = id,
                     .nameWeapon = value.gunName,
                     .levelWeapon = gun.GetLevelUpgrade(),
                     .isUnlock = gun.GetGunBuy(),
                     .isVip = value.isVip,
                     .CurrencyUnlock = value.CurrencyUnlock,
                     .CurrencyRankUp = value.CurrencyRankUp,
                     .rankBase = gun.GetRankBase(),
                     .rankUpped = gun.GetRankUpped(),
                     .costRankUp = value.CostRankUp.at(std::min(gun.GetRankUpped(), 1)),
                     .passiveDesc = value.PassiveDesc,
                     .costUnlockByGold = value.ValueUpgrade(0),
                     .costUnlockByGem = value.GemPrice,
                     .campaignUpgrade = value.campaignUpgrade.at(gun.GetLevelUpgrade())};
  ReadGrowth(weapon, gun, value);
  ReadPictures(weapon, pictures);
  AddProperty(weapon, Damage, value.properties[EOptionWeaponProfile::DAMAGED]);
  AddProperty(weapon, Firerate, value.properties[EOptionWeaponProfile::FIRE_RATE]);
  AddProperty(weapon, Critical, value.properties[EOptionWeaponProfile::CRITICAL]);
  return weapon;
}

InforWeapon ReadMainGun(int id) {
  InforWeapon weapon =
      ReadGun(id, *ProfileManager::weaponsRifle.at(id), PopupManager::Instance()->sprite_GunMain);
  weapon.isEquiped = id == *ProfileManager::rifleGunCurrentId;
  return weapon;
}

InforWeapon ReadSpecialGun(int id) {
  const WeaponProfile& gun = *ProfileManager::weaponsSpecial.at(id);
  InforWeapon weapon = ReadGun(id, gun, PopupManager::Instance()->sprite_GunSpecial);
  AddProperty(weapon, Ammo, gun.Gun_Value.properties[EOptionWeaponProfile::AMMO]);
  return weapon;
}

// A melee weapon has no rank-ups here: rankUpped stays 0 and both pictures are the same. Its only
// unlock price is in gems, so UnlockPrice comes out empty.
InforWeapon ReadMelee(int id) {
  const MeleProfile& melee = *ProfileManager::melesProfile.at(id);
  InforWeapon weapon{.id = id,
                     .nameWeapon = melee.NAME,
                     .levelWeapon = melee.LevelUpGradeMelee,
                     .isUnlock = melee.Unlock,
                     .isEquiped = id == *ProfileManager::meleCurrentId,
                     .rankBase = melee.RankBase,
                     .costUnlockByGem = melee.ValueUpgrade(0)};
  ReadGrowth(weapon, melee, melee);
  weapon.spriteWeapon = weapon.spriteWeaponNext = PopupManager::Instance()->sprite_Melee.at(id);
  AddProperty(weapon, Damage, melee.DamageByLevel);
  AddProperty(weapon, Range, [&melee](int level) { return melee.range(level); });
  AddProperty(weapon, Speed, [&melee](int level) { return melee.speed(level); });
  return weapon;
}

InforWeapon ReadGrenade(int id) {
  GrenadeProfile& grenade = *ProfileManager::grenadesProfile.at(id);
  // A negative count is put right in the profile itself, not just in the copy, before it is read
  // below.
  if (grenade.TotalBomb < 0) grenade.TotalBomb.setValue(0);
  // The rank follows from the level by whole division: with 10 levels to a rank, level 9 is rank 0
  // and level 10 is rank 1. isUnlock keeps its default of true, so ReadPictures shows the rank
  // reached.
  InforWeapon weapon{.id = id,
                     .nameWeapon = grenade.NAME_GRENADE,
                     .levelWeapon = grenade.LevelUpGrade,
                     .isEquiped = id == *ProfileManager::grenadeCurrentId,
                     .rankBase = grenade.RankBase,
                     .rankUpped = grenade.LevelUpGrade / kLevelsOfRank,
                     .amountCurrent = grenade.TotalBomb,
                     .costBullet = grenade.Price};
  ReadGrowth(weapon, grenade, grenade);
  ReadPictures(weapon, PopupManager::Instance()->sprite_Grenade);
  AddProperty(weapon, Damage, grenade.options[EGrenadeOption::Damage]);
  AddProperty(weapon, Range, grenade.options[EGrenadeOption::Damage_Range]);
  AddProperty(weapon, Time, grenade.options[EGrenadeOption::Effect_Time]);
  return weapon;
}

}  // namespace

// The order here and in Read must both follow ETypeWeapon: rifles, special guns, melee weapons,
// grenades.
int InforWeapon::Count(ETypeWeapon tab) {
  constexpr size_t kCounts[] = {
      ProfileManager::weaponsRifle.size(), ProfileManager::weaponsSpecial.size(),
      ProfileManager::melesProfile.size(), ProfileManager::grenadesProfile.size()};
  return static_cast<int>(kCounts[static_cast<int>(tab)]);
}

InforWeapon InforWeapon::Read(ETypeWeapon tab, int id) {
  constexpr std::array kReaders{ReadMainGun, ReadSpecialGun, ReadMelee, ReadGrenade};
  return kReaders.at(static_cast<int>(tab))(id);
}

bool InforWeapon::IsAtLastLevel() const { return levelWeapon >= kLastLevel; }

// True when the next level would belong to a higher rank. With 10 levels to a rank and rankUpped
// 0, level 9 gives 10 >= 10.
bool InforWeapon::IsAtEndOfRank() const {
  return levelWeapon + 1 >= (rankUpped + 1) * kLevelsOfRank;
}

// An unlock price of zero or less means that gems are the only way. In a currency other than gold
// the number of fragments is fixed, whatever costUnlockByGold says.
MoneyUpgrade InforWeapon::UnlockPrice() const {
  if (costUnlockByGold <= 0) return {};
  return {CurrencyUnlock, CurrencyUnlock == Item::Gold ? costUnlockByGold : kFragmentsToUnlock};
}

}  // namespace game
