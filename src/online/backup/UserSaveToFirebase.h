/*
 * Lays out one backup as nested structs, from the label with version, device and time down to
 * single levels and counts. Default construction takes a snapshot, and UpdateLocalProfile on the
 * top record hands the restore down through the same tree. Arrays have fixed lengths and are
 * matched to the profiles by index alone, so the order of guns, characters and levels must not
 * change between saving and restoring. Optional fields stand for what a backup may not have.
 */
#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "bosses/EBoss.h"
#include "core/data/GameConfig.h"

namespace game::Database::Backup {

// A backup is a tree of records whose fields are the keys of its JSON. A new record holds the
// saved game as it is now; the tables of the campaign must be loaded.

constexpr int hardLevel = 3;    // difficulties
// Pack and Unpack count three flags a row with a literal 3, so neither this nor hardLevel can
// change without them.
constexpr int missionStar = 3;  // missions of a level

// Room for kFlags bits in 32-bit numbers, by the same formula as BoolArrayToIntArray: 9 flags take
// one number, 32 take two.
template <int kFlags>
using Packed = std::array<std::int32_t, kFlags / 32 + 1>;

// Which modes are open for each boss; loading and restoring are thin wrappers around Pack and
// Unpack.
struct BossModeData {
  BossModeData() { LoadBossModeData(); }
  void UpdateLocalProfile() const { UpdateBossModeData(); }

  Packed<kBossCount * hardLevel> bossModeProfile{};

 private:
  void LoadBossModeData();
  void UpdateBossModeData() const;
};
// Only the fields listed here are described. A new field must be added to the list as well, and a
// renamed one changes its key.
BOOST_DESCRIBE_STRUCT(BossModeData, (), (bossModeProfile))

struct CampaignData {
  // Sets the length of the arrays below, so another value changes the shape of a backup.
  static constexpr int kLevels = GameConfig::CAMPAIGN_LEVEL_MAX;

  CampaignData();
  void UpdateLocalProfile() const;

  // Flag level * 3 + difficulty; mapNumberStar uses the same index with a whole number in each
  // place.
  Packed<kLevels * hardLevel> mapIsUnlocked{};
  std::array<std::int32_t, kLevels * hardLevel> mapNumberStar{};
  // One set for each difficulty, with flag level * 3 + mission in each.
  Packed<kLevels * missionStar> normalMission{}, hardMission{}, superHardMission{};

 private:
  void LoadMapsProfile();
  void LoadMissionData();
  void UpdateMapsProfile() const;
  void UpdateMissionData() const;
};
BOOST_DESCRIBE_STRUCT(CampaignData, (),
                      (mapIsUnlocked, mapNumberStar, normalMission, hardMission, superHardMission))

// There is no such mode, so nothing to restore, but every backup has its keys.
struct EndlessData {
  void UpdateLocalEndless() const {}
  void UpdateLocalProfile() const {}

  std::int32_t bestMeter = 0, bestTime = 0;
  float bestEnemyDefeated = 0;
  std::int32_t expRank = 0, levelRank = 0;
  bool unlockEndless = false;
};
BOOST_DESCRIBE_STRUCT(EndlessData, (),
                      (bestMeter, bestTime, bestEnemyDefeated, expRank, levelRank, unlockEndless))

struct GamePlayData {
  void UpdateLocalProfile() const;

  // Each part loads itself when constructed, so this struct needs no constructor of its own.
  BossModeData bossModeData;
  CampaignData campaignData;
  EndlessData endlessData;
};
BOOST_DESCRIBE_STRUCT(GamePlayData, (), (bossModeData, campaignData, endlessData))

struct CharacterData {
  CharacterData();
  void UpdateLocalProfile() const;

  std::optional<std::array<std::int32_t, 3>> levelSkill;  // never filled
  // By place in ProfileManager::korrins, while charactorIsUnLocked goes by place in InforChars.
  std::array<std::int32_t, 3> levelUpgrade{}, rankUpped{};
  std::array<bool, 3> charactorIsUnLocked{};
  // Reached through kSoldierFragments, which must name each of them.
  std::int32_t John_D_Fragment = 0, Yoo_na_Fragment = 0, Dvornikov_Fragment = 0;

 private:
  void LoadLevelUpgrade();
  void LoadRankUpped();
  void LoadCharactorIsUnLocked();
  void LoadCharactorFragment();
  void UpdateLevelUpgrade() const;
  void UpdateRankUpped() const;
  void UpdateCharactorIsUnLocked() const;
  void UpdateCharactorFragment() const;
};
BOOST_DESCRIBE_STRUCT(CharacterData, (),
                      (levelSkill, levelUpgrade, rankUpped, charactorIsUnLocked, John_D_Fragment,
                       Yoo_na_Fragment, Dvornikov_Fragment))

struct WeaponData {
  WeaponData();
  void UpdateLocalProfile() const;

  // Place i means the same gun in its level, bought and rank arrays.
  std::array<std::int32_t, 6> weaponsRifleLevel{}, weaponRifleRankUpped{};
  std::array<std::int32_t, 6> weaponsSpecialLevel{}, weaponsSpecialRankUpped{};
  std::array<bool, 6> weaponsRifleGunBuy{}, weaponsSpecialGunBuy{};
  std::array<std::int32_t, 4> grenadeLevel{};
  // Shares its index and its length with meleLevel.
  std::array<bool, 3> meleUnlock{};
  std::array<std::int32_t, 3> meleLevel{};
  std::int32_t M4A1_Fragment = 0, Machine_Gun_Fragment = 0, Ice_Gun_Fragment = 0;
  std::int32_t Sniper_Fragment = 0, MGL_140_Fragment = 0, Spread_Gun_Fragment = 0;
  std::int32_t Flame_Gun_Fragment = 0, Thunder_Shot_Fragment = 0, Laser_Gun_Fragment = 0;
  std::int32_t Rocket_Fragment = 0;
  std::optional<std::int32_t> Ct9_Gun_Fragment, Fc10_Gun_Fragment;  // older backups lack them

 private:
  void LoadWeapon();
  void LoadGrenadeLevel();
  void LoadMele();
  void LoadGunFragment();
  void UpdateWeapon() const;
  void UpdateGrenadeLevel() const;
  void UpdateMele() const;
  void UpdateGunFragment() const;
};
BOOST_DESCRIBE_STRUCT(WeaponData, (),
                      (weaponsRifleLevel, weaponsRifleGunBuy, weaponRifleRankUpped,
                       weaponsSpecialLevel, weaponsSpecialGunBuy, weaponsSpecialRankUpped,
                       grenadeLevel, meleUnlock, meleLevel, M4A1_Fragment, Machine_Gun_Fragment,
                       Ice_Gun_Fragment, Sniper_Fragment, MGL_140_Fragment, Spread_Gun_Fragment,
                       Flame_Gun_Fragment, Thunder_Shot_Fragment, Laser_Gun_Fragment,
                       Rocket_Fragment, Ct9_Gun_Fragment, Fc10_Gun_Fragment))

// What gold and gems buy in numbers: whoever spends and restores has only what he had.
struct SupplyData {
  // Reads what is owned now; UpdateLocalProfile makes a second one to work out the differences.
  SupplyData();
  void UpdateLocalProfile() const;

  // The index is cast straight to EBooster, so the enum's values must run from 0 to 9 in a fixed
  // order.
  std::array<std::int32_t, 10> boosters{};  // by EBooster
  std::array<std::int32_t, 4> grenades{};
  std::array<std::int32_t, 3> crates{};
  std::int32_t tickets = 0;  // for the wheel
};
BOOST_DESCRIBE_STRUCT(SupplyData, (), (boosters, grenades, crates, tickets))

struct UserData {
  UserData();
  void UpdateLocalProfile() const;

  // A restore raises negative gold to zero.
  std::int32_t vipPoint = 0, gold = 0, gem = 0;
  std::optional<SupplyData> supplies;  // older backups lack them
};
BOOST_DESCRIBE_STRUCT(UserData, (), (vipPoint, gold, gem, supplies))

struct FirebaseProfileManager {
  // Restores all four parts, then makes sure that the first map, character, rifle and melee weapon
  // are open.
  void UpdateProfile() const;

  // Flag k is bit k % 32 of number k / 32.
  static std::vector<std::int32_t> BoolArrayToIntArray(const std::vector<bool>& flags);
  // The count must be given because the numbers do not reveal it: 9 flags and 20 flags both fit in
  // one number.
  static std::vector<bool> IntArrayToBoolArray(std::span<const std::int32_t> numbers, size_t count);

  GamePlayData gamePlayData;
  CharacterData characterData;
  WeaponData weaponData;
  UserData userData;
};
BOOST_DESCRIBE_STRUCT(FirebaseProfileManager, (),
                      (gamePlayData, characterData, weaponData, userData))

struct UserSaveToFirebase {
  UserSaveToFirebase();
  // Values beyond their limits are written as the limit.
  void UpdateLocalProfile() const { data.UpdateProfile(); }

  std::string ToJson() const;
  static UserSaveToFirebase FromJson(
      std::string_view json);  // throws if any of it is missing or wrong

  // Stays 0 in a new record until someone sets it.
  std::int32_t versionBackup = 0;
  std::string versionApp, idDevice, idFacebook;
  bool isLoginFB = false;
  FirebaseProfileManager data;
  std::string lastSave;
};
BOOST_DESCRIBE_STRUCT(UserSaveToFirebase, (),
                      (versionBackup, versionApp, idDevice, idFacebook, isLoginFB, data, lastSave))

}  // namespace game::Database::Backup
