/*
 * Fills this object's tables and the profiles of ProfileManager from data files. A Group carries
 * each batch: a table that fails is skipped, the others still load, and the batch remembers that
 * it is incomplete. The main, campaign, boss and endless loads each keep a flag that is set only
 * after full success, so a later call repeats the whole batch, and Forget clears all four. The
 * profiles must exist before a load, because rows are written through pointers to them.
 */
#include "core/data/DataLoader.h"

#include <algorithm>

#include "core/data/EyeBotDataLoader.h"
#include "core/data/GrenadeDataLoader.h"
#include "core/data/KnifeDataLoader.h"
#include "core/data/KorrinDataLoader.h"
#include "core/data/LevelZone.h"
#include "core/data/ReadTable.h"
#include "core/data/WeaponDataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "player/EyeBotProfile.h"
#include "player/KorrinProfile.h"
#include "rtl_text/Localization.h"
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/profiles/MeleProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

// One group of tables.
class Group {
 public:
  // False when the table cannot be read; the row is left alone then.
  template <class Row>
  bool Read(Row& row, const TablePath& path, std::string_view baseName = "", int index = -1) {
    // The assignment happens only after ReadTable has returned, so a throw leaves the old row
    // whole.
    const bool isRead =
        Guarded("The game's tables", [&] { row = ReadTable<Row>(path, baseName, index); });
    isComplete_ &= isRead;
    return isRead;
  }
  template <class Row, size_t Count>
  void ReadAll(std::array<Row, Count>& rows, const TablePath& path, std::string_view baseName) {
    // A failed row does not end the loop: one bad file costs one row, and isComplete_ keeps the
    // failure.
    for (size_t i = 0; i < Count; ++i) Read(rows[i], path, baseName, static_cast<int>(i));
  }
  // A row for each profile.
  template <class Row, class Profiles>
  void Fill(Profiles& profiles, const TablePath& path, std::string_view baseName);

  bool isComplete() const { return isComplete_; }

 private:
  bool isComplete_ = true;
};

// The Take overloads carry a row into the profile that the game uses. Fill calls them only after a
// successful read, so a profile whose table fails keeps its former values.
void Take(MeleProfile& melee, const KnifeDataLoader& row) {
  melee.NAME = {row.IdName};
  melee.RankBase = row.RankBase;
  melee.DamageByLevel = row.DAMAGED;
  melee.PriceUpgrade = row.CoinUpgrade;
}

void Take(GrenadeProfile& grenade, const GrenadeDataLoader& row) {
  grenade.options = {row.Damage, row.Damage_Range, row.Effect_Time};
  grenade.isVip = row.Vip;
  grenade.RankBase = row.RankBase;
  grenade.NAME_GRENADE = {row.IdName};
  grenade.PriceUpgrade = row.CoinUpgrade;
  grenade.Price = row.Price;
}

void Take(WeaponProfile& weapon, const WeaponDataLoader& row) {
  GunValue& gun = weapon.Gun_Value;
  gun.gunName = {row.IdName};
  // In the order of EOptionWeaponProfile, whose names differ.
  gun.properties = {row.FIRE_RATE, row.CAPACITY, row.DAMAGED, row.TIME_RELOAD, row.CRITICAL};
  gun.PriceUpgrade = row.CoinUpgrade;
  gun.BulletPrice = row.BulletPrice;
  gun.GemPrice = row.MSPrice;
  gun.campaignUpgrade = row.CampaignUpgrade;
  gun.PassiveDesc = row.PassiveDesc;
  gun.isVip = row.Vip;
  gun.RankBase = row.RankBase;
  gun.CostRankUp = row.CostRankUp;
  gun.CurrencyUnlock = row.CurrencyUnlock;
  gun.CurrencyRankUp = row.CurrencyRankUp;
}

void Take(KorrinProfile& korrin, const KorrinDataLoader& row) {
  korrin.name = {row.IdName};
  korrin.optionProfile = {row.HpLevel, row.SpeedLevel, row.JumpLevel};
  korrin.PriceUpgrade = row.CoinUpgrade;
  korrin.CostRankUp = row.CostRankUp;
  korrin.RankBase = row.RankBase;
  korrin.CurrencyUnlock = row.CurrencyUnlock;
  korrin.CurrencyRankUp = row.CurrencyRankUp;
  korrin.GoldUnlock = row.CoinUnlock;
  korrin.GemUnlock = row.MsUnlock;
  korrin.StarUnlock = row.StarUnlock;
}

template <class Row, class Profiles>
void Group::Fill(Profiles& profiles, const TablePath& path, std::string_view baseName) {
  // Each profile gets a new Row, so nothing from one table can slip into the next profile.
  for (size_t i = 0; i < profiles.size(); ++i)
    if (Row row; Read(row, path, baseName, static_cast<int>(i))) Take(*profiles[i], row);
}

// Unlike Read alone, this replaces a mission even when its table fails: the slot then holds a
// default root, still prepared by InitData with its level and difficulty, and the group counts as
// incomplete.
void ReadMissions(Group& group, DataLoader::Missions& missions, const TablePath& path,
                  std::string_view difficulty) {
  for (int level = 0; level < static_cast<int>(missions.size()); ++level) {
    MissionDataRoot root;
    group.Read(root, path, "Level", level);
    root.missionDataLevel.InitData(level, difficulty);
    missions[level] = std::move(root);
  }
}

}  // namespace

void DataLoader::LoadData() {
  // After a failure the flag stays false, and the next call reads everything again.
  if (!isLoaded_) isLoaded_ = LoadJsonData();
}

bool DataLoader::LoadJsonData() {
  const bool hasTexts = LoadLocalization();
  Group group;
  group.ReadAll(achievement, SPaths::PathAchievement, "Achievement");
  // Read replaces an achievement as a whole, so its profile part has to be loaded after the table.
  // The same holds for the ranks below.
  ReloadProfileAchievement();
  group.ReadAll(rankInfor, SPaths::PathRank, "Rank");
  for (size_t i = 0; i < rankInfor.size(); ++i) rankInfor[i].LoadProfile(static_cast<int>(i));
  group.Fill<KnifeDataLoader>(ProfileManager::melesProfile, SPaths::PathWeaponKnife, "Knife");
  group.Fill<GrenadeDataLoader>(ProfileManager::grenadesProfile, SPaths::PathWeaponGrenade,
                                "Grenade");
  group.Fill<WeaponDataLoader>(ProfileManager::weaponsRifle, SPaths::PathWeaponWeapon1, "Weapon");
  group.Fill<WeaponDataLoader>(ProfileManager::weaponsSpecial, SPaths::PathWeaponWeapon2, "Weapon");
  group.Fill<KorrinDataLoader>(ProfileManager::korrins, SPaths::PathKorrin, "Infor");
  group.Read(vipData, SPaths::PathVip, "VipData");
  // All parts are loaded before any result is judged, so one failure does not keep the others from
  // loading. If only LoadStarGift fails, one false is counted and the whole load reports false.
  const std::array parts{hasTexts,       group.isComplete(), LoadCharacterData(),
                         LoadStarGift(), LoadPackInApp(),    LoadGacha()};
  return std::ranges::count(parts, false) == 0;
}

bool DataLoader::LoadLocalization() { return LoadTexts(); }

bool DataLoader::LoadCharacterData() {
  // Read into a local first, so that characterData stays as it was if the table fails. Of each of
  // the three maps only "Skill" is used; where that key is absent, operator[] yields three default
  // skills.
  std::array<std::map<std::string, std::array<Skill, 3>>, 3> rows;
  if (!Group().Read(rows, SPaths::PathGUIUpgradeCharacter)) return false;
  for (size_t i = 0; i < rows.size(); ++i) characterData[i].skills = rows[i]["Skill"];
  return true;
}

bool DataLoader::LoadStarGift() { return Group().Read(starGift, SPaths::PathGUIPackStarGift); }
bool DataLoader::LoadPackInApp() { return Group().Read(dataPackInApp, SPaths::PathGUIPackInapp); }
bool DataLoader::LoadGacha() { return Group().Read(dataGacha, SPaths::PathGUIGacha); }

void DataLoader::ReloadProfileAchievement() {
  for (size_t i = 0; i < achievement.size(); ++i) achievement[i].LoadProfile(static_cast<int>(i));
}

void DataLoader::LoadDataCampaign() {
  if (isLoadDataCampaign_) return;
  Group group;
  // The profile itself serves as the row here, so it is read in place and needs no Take.
  EyeBotDataLoader& eyeBot = *ProfileManager::eyeBotProfile;
  group.Read(eyeBot, SPaths::PathSkillEYEBOT, "EyeBot");
  group.Read(boss, SPaths::PathBossDefault, "Boss");
  group.ReadAll(tanks, SPaths::PathEnemyTank, "Tank");
  group.ReadAll(maybay, SPaths::PathMaybay, "Maybay");
  ReadMissions(group, missionDataRoot_Normal, SPaths::PathMissionNormal, "");
  ReadMissions(group, missionDataRoot_Hard, SPaths::PathMissionHard, "hard");
  ReadMissions(group, missionDataRoot_SuperHard, SPaths::PathMissionCrazy, "super_hard");
  isLoadDataCampaign_ = group.isComplete();
}

void DataLoader::LoadDataBossMode() {
  if (isLoadBossModeData_) return;
  Group group;
  group.Read(bossModeData, SPaths::PathGUIBossmode);
  isLoadBossModeData_ = group.isComplete();
}

void DataLoader::LoadDataEndlessMode() {
  if (isLoadDataEndlessMode_) return;
  LevelData waves;
  isLoadDataEndlessMode_ = Group().Read(waves, SPaths::PathMapEndless, "Endless");
}

void DataLoader::LoadStarterPack() {
  // Emptied first, so that a pack that fails is blank and not left over from an earlier call. No
  // flag guards this load: each call reads again.
  StarterPackData = {};
  Group().ReadAll(StarterPackData, SPaths::PathStarterPack, "Pack");
}

void DataLoader::LoadLevelJsonData(const std::string& path) {
  // Cleared first, so after a failure the pointer is null, not the previous level. Whoever still
  // shares the previous level keeps it alive.
  LevelDataCurrent = nullptr;
  Guarded("The level's description", [&] {
    LevelDataCurrent = std::make_shared<LevelData>(ReadLevelData(Tables::Read(path), path));
  });
}

void DataLoader::Forget() {
  // Only the flags go. The loaded data stays in use until the next load overwrites it.
  isLoaded_ = isLoadDataCampaign_ = isLoadBossModeData_ = isLoadDataEndlessMode_ = false;
}

}  // namespace game
