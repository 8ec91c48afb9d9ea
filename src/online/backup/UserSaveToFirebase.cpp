/*
 * Copies the saved game into plain numbers and flags and writes them back. Each constructor reads
 * its own part from the profiles that ProfileManager holds, and each UpdateLocalProfile is the way
 * back, walking the same indexes. FirebaseProfileManager::UpdateProfile restores campaign and
 * bosses, characters, weapons and purse in turn, then calls KeepPlayable to mend what the backup
 * took away. Yes-or-no progress by boss, level and mission travels as bits packed into 32-bit
 * numbers. Restored values mostly replace the present ones, even downwards; fragments can only
 * rise.
 */
#include "online/backup/UserSaveToFirebase.h"

#include <algorithm>

#include "core/Calendar.h"
#include "core/SplashScreen.h"
#include "core/data/DataLoader.h"
#include "core/persistence/InforCharactor.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/ProfileText.h"
#include "core/persistence/SettingProfile.h"
#include "core/persistence/UserProfile.h"
#include "level/boss_mode/BossModeProfile.h"
#include "menus/campaign/CampaignProfile.h"
#include "online/backend/FirebaseDatabaseManager.h"
#include "player/BoosterProfile.h"
#include "player/KorrinProfile.h"
#include "progression/daily/SpinProfile.h"
#include "progression/popups/PopupManager.h"
#include "progression/shop/InAppProfile.h"
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/profiles/MeleProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game::Database::Backup {
namespace {

using Save = ProfileManager;

// The most ranks a backup can add to a gun's base rank; UpdateGun clamps to it.
constexpr int kTopRank = 2;

// Pairs each item with the field that stores its count, so loading and restoring walk one table. A
// fragment left out of it would be neither saved nor restored.
constexpr std::pair<Item, std::int32_t CharacterData::*> kSoldierFragments[] = {
    {Item::John_D_Fragment, &CharacterData::John_D_Fragment},
    {Item::Yoo_na_Fragment, &CharacterData::Yoo_na_Fragment},
    {Item::Dvornikov_Fragment, &CharacterData::Dvornikov_Fragment}};

// Ct9 and Fc10 cannot stand here: their fields are optional, so a pointer to them has another
// type. LoadGunFragment and UpdateGunFragment handle those two by name.
constexpr std::pair<Item, std::int32_t WeaponData::*> kGunFragments[] = {
    {Item::M4A1_Fragment, &WeaponData::M4A1_Fragment},
    {Item::Machine_Gun_Fragment, &WeaponData::Machine_Gun_Fragment},
    {Item::Ice_Gun_Fragment, &WeaponData::Ice_Gun_Fragment},
    {Item::Sniper_Fragment, &WeaponData::Sniper_Fragment},
    {Item::MGL_140_Fragment, &WeaponData::MGL_140_Fragment},
    {Item::Spread_Gun_Fragment, &WeaponData::Spread_Gun_Fragment},
    {Item::Flame_Gun_Fragment, &WeaponData::Flame_Gun_Fragment},
    {Item::Thunder_Shot_Fragment, &WeaponData::Thunder_Shot_Fragment},
    {Item::Laser_Gun_Fragment, &WeaponData::Laser_Gun_Fragment},
    {Item::Rocket_Fragment, &WeaponData::Rocket_Fragment}};

int LoadFragment(Item item) { return PopupManager::Owned(item); }

// Never lowers a count.
void SaveFragment(Item item, int count) {
  // Rewards are given as differences, so only the shortfall is handed out. With 12 owned and 30 in
  // the backup, 18 are added; with 30 owned and 12 in the backup, nothing happens.
  const int owned = std::max(LoadFragment(item), 0);
  if (count > owned) PopupManager::SaveReward(item, count - owned, "Restore");
}

// Three flags a row: of a boss or a level by difficulty, of a level by mission.
template <class Flag>
void Pack(std::span<std::int32_t> packed, int rows, const Flag& flagAt) {
  // Flag i belongs to row i / 3 and column i % 3, so row 5, column 2 is flag 17. The copy does not
  // check for room: packed must hold at least rows * 3 / 32 + 1 numbers, which is the length of
  // Packed for the same number of flags.
  std::vector<bool> flags;
  for (int i = 0; i < rows * 3; ++i) flags.push_back(flagAt(i / 3, i % 3));
  std::ranges::copy(FirebaseProfileManager::BoolArrayToIntArray(flags), packed.begin());
}

// Calls setFlag for cleared flags as well as set ones, so a restore also locks what the backup had
// locked.
template <class SetFlag>
void Unpack(std::span<const std::int32_t> packed, int rows, const SetFlag& setFlag) {
  const std::vector<bool> flags = FirebaseProfileManager::IntArrayToBoolArray(packed, rows * 3);
  for (int i = 0; i < rows * 3; ++i) setFlag(i / 3, i % 3, flags[i]);
}

// The row is the level and the column is the mission within it. The table needs an entry for each
// of the kLevels levels.
void PackMissions(std::span<std::int32_t> packed, const DataLoader::Missions& levels) {
  Pack(packed, CampaignData::kLevels, [&](int level, int star) {
    return levels[level].missionDataLevel.missionData[star].IsCompleted();
  });
}

// Writes into the loaded table itself, and undoes missions that the backup had not completed.
void UpdateLocalMissionData(std::span<const std::int32_t> packed, DataLoader::Missions& levels) {
  Unpack(packed, CampaignData::kLevels, [&](int level, int star, bool isCompleted) {
    levels[level].missionDataLevel.missionData[star].SetCompleted(isCompleted);
  });
}

// The rank is rebuilt from the gun's own base: with base rank 1, a stored gain of 5 is clamped to
// 2 and gives rank 3, and a negative gain leaves the base.
void UpdateGun(WeaponProfile& gun, int level, bool isBought, int ranksGained) {
  gun.SetLevelUpgrade(level);
  gun.SetGunBuy(isBought);
  gun.SetRankUpped(gun.GetRankBase() + std::clamp(ranksGained, 0, kTopRank));
}

// An older backup may lack what is in use now. What everyone begins with, no backup takes away.
void KeepPlayable() {
  // The first entries are unlocked before the choices are checked, because every fallback below is
  // entry 0 and must be owned by then.
  Save::_CampaignProfile->MapsProfile[0].SetUnlocked(0, true);
  Save::InforChars[0]->IsUnLocked.setValue(true);
  Save::weaponsRifle[0]->SetGunBuy(true);
  Save::melesProfile[0]->Unlock.setValue(true);
  // The chosen character is not part of a backup, so it may be one that the restore has just
  // locked. The rifle and the melee weapon below are in the same position.
  if (!Save::InforChars[Save::settingProfile->IDChar]->IsUnLocked)
    Save::settingProfile->IDChar.setValue(0);
  if (!Save::weaponsRifle[*Save::rifleGunCurrentId]->GetGunBuy())
    Save::rifleGunCurrentId->setValue(0);
  if (!Save::melesProfile[*Save::meleCurrentId]->Unlock) Save::meleCurrentId->setValue(0);
}

}  // namespace

// Flag boss * 3 + mode tells whether that mode of that boss is open.
void BossModeData::LoadBossModeData() {
  Pack(bossModeProfile, kBossCount, [](int boss, int mode) {
    return Save::bossModeProfile->bossProfiles[boss].CheckUnlock(mode);
  });
}

void BossModeData::UpdateBossModeData() const {
  Unpack(bossModeProfile, kBossCount, [](int boss, int mode, bool isUnlocked) {
    Save::bossModeProfile->bossProfiles[boss].SetUnlock(mode, isUnlocked);
  });
}

CampaignData::CampaignData() {
  LoadMapsProfile();
  LoadMissionData();
}

void CampaignData::UpdateLocalProfile() const {
  UpdateMapsProfile();
  UpdateMissionData();
}

// Lock flags are packed, but stars need a whole number for each level and difficulty. Both use the
// index level * 3 + difficulty: entry 7 is level 2, difficulty 1.
void CampaignData::LoadMapsProfile() {
  const auto& levels = Save::_CampaignProfile->MapsProfile;
  Pack(mapIsUnlocked, kLevels,
       [&](int level, int mode) { return levels[level].GetUnlocked(mode); });
  for (int i = 0; i < std::ssize(mapNumberStar); ++i)
    mapNumberStar[i] = levels[i / hardLevel].GetStar(i % hardLevel);
}

// Unpack visits each pair of level and difficulty once, so the stars can be restored in the same
// walk.
void CampaignData::UpdateMapsProfile() const {
  Unpack(mapIsUnlocked, kLevels, [this](int level, int mode, bool isUnlocked) {
    MapProfile& saved = Save::_CampaignProfile->MapsProfile[level];
    saved.SetUnlocked(mode, isUnlocked);
    saved.SetStar(mode, mapNumberStar[level * hardLevel + mode]);
  });
}

// Each difficulty has its own table and its own packed field; the pairs here must match those in
// UpdateMissionData.
void CampaignData::LoadMissionData() {
  PackMissions(normalMission, DataLoader::missionDataRoot_Normal);
  PackMissions(hardMission, DataLoader::missionDataRoot_Hard);
  PackMissions(superHardMission, DataLoader::missionDataRoot_SuperHard);
}

void CampaignData::UpdateMissionData() const {
  UpdateLocalMissionData(normalMission, DataLoader::missionDataRoot_Normal);
  UpdateLocalMissionData(hardMission, DataLoader::missionDataRoot_Hard);
  UpdateLocalMissionData(superHardMission, DataLoader::missionDataRoot_SuperHard);
}

void GamePlayData::UpdateLocalProfile() const {
  bossModeData.UpdateLocalProfile();
  campaignData.UpdateLocalProfile();
}

CharacterData::CharacterData() {
  LoadLevelUpgrade();
  LoadRankUpped();
  LoadCharactorIsUnLocked();
  LoadCharactorFragment();
}

void CharacterData::UpdateLocalProfile() const {
  UpdateLevelUpgrade();
  UpdateRankUpped();
  UpdateCharactorIsUnLocked();
  UpdateCharactorFragment();
}

// The record's array sets the bound, so at least three korrins must exist.
void CharacterData::LoadLevelUpgrade() {
  for (size_t i = 0; i < levelUpgrade.size(); ++i) levelUpgrade[i] = Save::korrins[i]->LevelUpgrade;
}

void CharacterData::UpdateLevelUpgrade() const {
  for (size_t i = 0; i < levelUpgrade.size(); ++i)
    Save::korrins[i]->LevelUpgrade.setValue(levelUpgrade[i]);
}

void CharacterData::LoadRankUpped() {
  for (size_t i = 0; i < rankUpped.size(); ++i) rankUpped[i] = Save::korrins[i]->RankUpped;
}

void CharacterData::UpdateRankUpped() const {
  for (size_t i = 0; i < rankUpped.size(); ++i) Save::korrins[i]->RankUpped.setValue(rankUpped[i]);
}

void CharacterData::LoadCharactorIsUnLocked() {
  for (size_t i = 0; i < charactorIsUnLocked.size(); ++i)
    charactorIsUnLocked[i] = Save::InforChars[i]->IsUnLocked;
}

void CharacterData::UpdateCharactorIsUnLocked() const {
  for (size_t i = 0; i < charactorIsUnLocked.size(); ++i)
    Save::InforChars[i]->IsUnLocked.setValue(charactorIsUnLocked[i]);
}

void CharacterData::LoadCharactorFragment() {
  for (const auto& [item, count] : kSoldierFragments) this->*count = LoadFragment(item);
}

// Goes through SaveFragment, so unlike levels, ranks and unlocks, these counts survive an older
// backup.
void CharacterData::UpdateCharactorFragment() const {
  for (const auto& [item, count] : kSoldierFragments) SaveFragment(item, this->*count);
}

WeaponData::WeaponData() {
  LoadWeapon();
  LoadGrenadeLevel();
  LoadMele();
  LoadGunFragment();
}

void WeaponData::UpdateLocalProfile() const {
  UpdateWeapon();
  UpdateGrenadeLevel();
  UpdateMele();
  UpdateGunFragment();
}

void WeaponData::LoadGrenadeLevel() {
  for (size_t i = 0; i < grenadeLevel.size(); ++i)
    grenadeLevel[i] = Save::grenadesProfile[i]->LevelUpGrade;
}

void WeaponData::UpdateGrenadeLevel() const {
  for (size_t i = 0; i < grenadeLevel.size(); ++i)
    Save::grenadesProfile[i]->LevelUpGrade.setValue(grenadeLevel[i]);
}

void WeaponData::LoadMele() {
  // One bound serves both arrays, which must stay equally long.
  for (size_t i = 0; i < meleLevel.size(); ++i) {
    meleUnlock[i] = Save::melesProfile[i]->Unlock;
    meleLevel[i] = Save::melesProfile[i]->LevelUpGradeMelee;
  }
}

void WeaponData::UpdateMele() const {
  for (size_t i = 0; i < meleLevel.size(); ++i) {
    Save::melesProfile[i]->Unlock.setValue(meleUnlock[i]);
    Save::melesProfile[i]->LevelUpGradeMelee.setValue(meleLevel[i]);
  }
}

void WeaponData::LoadGunFragment() {
  for (const auto& [item, count] : kGunFragments) this->*count = LoadFragment(item);
  // A new record fills both optionals, even with zero; they are empty only when read from a backup
  // without them.
  Ct9_Gun_Fragment = LoadFragment(Item::Ct9_Gun_Fragment);
  Fc10_Gun_Fragment = LoadFragment(Item::Fc10_Gun_Fragment);
}

void WeaponData::UpdateGunFragment() const {
  for (const auto& [item, count] : kGunFragments) SaveFragment(item, this->*count);
  // A missing count becomes 0, which SaveFragment ignores, so the player keeps what he has.
  SaveFragment(Item::Ct9_Gun_Fragment, Ct9_Gun_Fragment.value_or(0));
  SaveFragment(Item::Fc10_Gun_Fragment, Fc10_Gun_Fragment.value_or(0));
}

void WeaponData::LoadWeapon() {
  // One index walks rifles and special guns together, so all six arrays and both gun lists need
  // the same six places.
  for (size_t i = 0; i < weaponsRifleLevel.size(); ++i) {
    const WeaponProfile& main = *Save::weaponsRifle[i];
    weaponsRifleLevel[i] = main.GetLevelUpgrade();
    weaponsRifleGunBuy[i] = main.GetGunBuy();
    weaponRifleRankUpped[i] = main.GetRankUpped();
    const WeaponProfile& special = *Save::weaponsSpecial[i];
    weaponsSpecialLevel[i] = special.GetLevelUpgrade();
    weaponsSpecialGunBuy[i] = special.GetGunBuy();
    weaponsSpecialRankUpped[i] = special.GetRankUpped();
  }
}

void WeaponData::UpdateWeapon() const {
  for (size_t i = 0; i < weaponsRifleLevel.size(); ++i) {
    UpdateGun(*Save::weaponsRifle[i], weaponsRifleLevel[i], weaponsRifleGunBuy[i],
              weaponRifleRankUpped[i]);
    UpdateGun(*Save::weaponsSpecial[i], weaponsSpecialLevel[i], weaponsSpecialGunBuy[i],
              weaponsSpecialRankUpped[i]);
  }
}

SupplyData::SupplyData() {
  for (size_t i = 0; i < boosters.size(); ++i)
    boosters[i] = Save::boosterProfile->GetItem(static_cast<EBooster>(i));
  for (size_t i = 0; i < grenades.size(); ++i) grenades[i] = Save::grenadesProfile[i]->TotalBomb;
  for (size_t i = 0; i < crates.size(); ++i)
    crates[i] = Save::userProfile->GetTotalGacha(static_cast<int>(i));
  tickets = Save::spinProfile->TotalSpin;
}

void SupplyData::UpdateLocalProfile() const {
  // A default-made record is a snapshot of what is owned now, taken before anything below changes
  // it.
  const SupplyData owned;
  // Boosters and crates are changed by a difference, which may be negative: 3 saved with 5 owned
  // gives -2, and a negative saved count is taken as 0. Grenades and tickets are simply set.
  const auto gain = [](int saved, int now) { return std::max(saved, 0) - now; };
  for (size_t i = 0; i < boosters.size(); ++i)
    Save::boosterProfile->ItemAdd(static_cast<EBooster>(i), gain(boosters[i], owned.boosters[i]));
  for (size_t i = 0; i < grenades.size(); ++i)
    Save::grenadesProfile[i]->TotalBomb.setValue(std::max(grenades[i], 0));
  for (size_t i = 0; i < crates.size(); ++i)
    Save::userProfile->SetGachaValue(static_cast<int>(i), gain(crates[i], owned.crates[i]));
  Save::spinProfile->TotalSpin.setValue(std::max(tickets, 0));
}

// Supplies are always built here, so every new backup has them.
UserData::UserData()
    : vipPoint(Save::inAppProfile->vipProfile.Point()),
      gold(Save::userProfile->Coin()),
      gem(Save::userProfile->Ms),
      supplies(std::in_place) {}

void UserData::UpdateLocalProfile() const {
  Save::inAppProfile->vipProfile.SetPoint(vipPoint);
  Save::userProfile->SetCoin(std::max(gold, 0));
  Save::userProfile->Ms.setValue(gem);
  // A backup without supplies leaves the present ones alone instead of emptying them.
  if (supplies) supplies->UpdateLocalProfile();
}

void FirebaseProfileManager::UpdateProfile() const {
  gamePlayData.UpdateLocalProfile();
  characterData.UpdateLocalProfile();
  weaponData.UpdateLocalProfile();
  userData.UpdateLocalProfile();
  // Must come last, since the updates above overwrite unlocks and purchases with those of the
  // backup.
  KeepPlayable();
}

std::vector<std::int32_t> FirebaseProfileManager::BoolArrayToIntArray(
    const std::vector<bool>& flags) {
  // The extra number keeps the length equal to Packed even when the count divides evenly: 32 flags
  // give two numbers, the second zero.
  std::vector<std::int32_t> numbers(flags.size() / 32 + 1);
  // Flag 37 is bit 5 of number 1 and adds 32 to it. Flag 31 sets the sign bit, so a stored number
  // may be negative.
  for (size_t k = 0; k < flags.size(); ++k)
    if (flags[k]) numbers[k / 32] |= 1 << k % 32;
  return numbers;
}

std::vector<bool> FirebaseProfileManager::IntArrayToBoolArray(std::span<const std::int32_t> numbers,
                                                              size_t count) {
  std::vector<bool> flags(count);
  // Stops at whichever ends first; flags with no number behind them stay false. The final & 1
  // keeps one bit, so the sign of a number does no harm.
  for (size_t k = 0; k < count && k / 32 < numbers.size(); ++k)
    flags[k] = numbers[k / 32] >> k % 32 & 1;
  return flags;
}

// The data member reads the whole saved game as it is constructed. versionBackup and isLoginFB
// keep their defaults here.
UserSaveToFirebase::UserSaveToFirebase()
    : versionApp(SplashScreen::ThisVersion),
      idDevice(World::Current().services.device->Id()),
      lastSave(ProfileText(LocalNow())) {
  const FirebaseDatabaseManager& database = FirebaseDatabaseManager::Instance();
  // Without a Facebook login the field holds the word null as text, not an empty string.
  idFacebook = database.isLoginFB ? database.IDPlayFab : "null";
}

}  // namespace game::Database::Backup
