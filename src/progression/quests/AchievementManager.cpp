/*
 * Turns game events into progress on the tiers held in DataLoader::achievement. Each Mission
 * function gives Recount a kind and a rule for the new total; Recount stores it and lets Report
 * check the current tier. CheckAchievement moves a tier from DOING to DONE, and ClearTier moves it
 * on to CLEAR, which makes the next one current. Counting passes over records whose profile is not
 * loaded, while CheckAchievement and ClearTier need one.
 */
#include "progression/quests/AchievementManager.h"

#include <algorithm>
#include <sstream>

#include "core/SaturatedSum.h"
#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "gameplay/GameMode.h"
#include "menus/campaign/CampaignProfile.h"
#include "progression/quests/AchievementData.h"
#include "progression/quests/AchievementProfile.h"
#include "rtl_text/Localization.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

using Tier = AchievementProfile::Tier;

constexpr size_t kRemembered = 4;
constexpr char kBetweenIcons = '@';

StringProfileData ArrayAchivementCompleted() {
  return StringProfileData("com.tessaly.zandor.quillet.AchievementManager.ArrayAchivementCompleted",
                           "");
}

// The check runs even when nobody listens, because it is what marks the tier DONE and saves it.
// DONE does not advance the current tier, so the callback still gets the tier that was checked.
void Report(int id, const AchievementManager::Told& onCompleted) {
  const bool isCompleted = AchievementManager::CheckAchievement(id);
  if (!onCompleted) return;
  const InforAchievement& tier = DataLoader::achievement[id].Current();
  onCompleted(isCompleted, {tier.MS, tier.Exp, tier.Image, tier});
}

// Totals that build on their old value move the current tier only. AllTiers suits a total handed
// in whole, so later tiers already hold it when their turn comes.
enum class Reach { CurrentTier, AllTiers };

// `totalOf` makes a tier's new total from its conditions and its old one, or none to leave it.
template <class TotalOf>
void Recount(EDailyQuest kind, Reach reach, const AchievementManager::Told& onCompleted,
             const TotalOf& totalOf) {
  for (int id = 0; id < std::ssize(DataLoader::achievement); ++id) {
    const AchievementData& record = DataLoader::achievement[id];
    if (record.Type != kind || !record.profile) continue;
    for (int index = 0; index < std::ssize(record.Achievements); ++index) {
      if (reach == Reach::CurrentTier && index != record.LevelCurrent()) continue;
      TallyProfileData& saved = record.profile->Tiers[index].Total;
      const std::optional<int> total = totalOf(record.Achievements[index].Mission, saved.Data());
      if (!total) continue;
      saved.Note(*total);
      // Kills are only noted in memory here; CheckAchievement saves them once the tier is reached.
      if (kind != EDailyQuest::ENEMY) saved.Save();
      // Report looks at the current tier whichever index was moved, so with AllTiers the callback
      // can run several times for one achievement.
      Report(id, onCompleted);
    }
  }
}

// No value means that Recount neither stores nor reports anything for that tier.
std::optional<int> If(bool applies, int total) {
  return applies ? std::optional(total) : std::nullopt;
}

// Levels of all maps lie in one row, so map 2 covers 2 * kLevels up to 3 * kLevels - 1. The wins
// are counted afresh from the campaign profile, so repeated calls do not add up.
int LevelsWon(int map, int difficulty) {
  constexpr int kLevels = GameConfig::CAMPAIGN_LEVEL_MAX_INMAP;
  int won = 0;
  for (int level = map * kLevels; level < (map + 1) * kLevels; ++level)
    won += ProfileManager::_CampaignProfile->MapsProfile.at(level).GetStar(difficulty) > 0;
  return won;
}

template <class Test>
int CountTiers(const Test& counts) {
  int count = 0;
  for (const AchievementData& record : DataLoader::achievement)
    if (record.profile)
      count += static_cast<int>(std::ranges::count_if(record.profile->Tiers, counts));
  return count;
}

bool IsIconOfSomeTier(const std::string& path) {
  return std::ranges::any_of(DataLoader::achievement, [&](const AchievementData& record) {
    return std::ranges::count(record.Achievements, path, &InforAchievement::Image) > 0;
  });
}

}  // namespace

std::string AchievementManager::InforQuest::Desc() const {
  return GetText(tier.IdDesc, tier.ValueDesc);
}

// Saving the current tier is enough, since kills never move another one.
void AchievementManager::SaveProgress() {
  for (const AchievementData& record : DataLoader::achievement)
    if (record.profile) record.profile->Current().Total.Save();
}

void AchievementManager::MissionEnemy(int idEnemy, int idWeapon, int typeWeapon,
                                      const Told& onCompleted) {
  Recount(EDailyQuest::ENEMY, Reach::CurrentTier, onCompleted,
          [&](const MissionDailyQuest& mission, int total) {
            return If(MissionDailyQuest::Passes(mission.Mode, GameMode::Instance().EMode()) &&
                          mission.CountsKill(idEnemy, idWeapon, typeWeapon),
                      SaturatedSum(total, 1));
          });
}

void AchievementManager::MissionUnlockMap(const Told& onCompleted) {
  Recount(EDailyQuest::LEVEL, Reach::CurrentTier, onCompleted,
          [](const MissionDailyQuest& mission, int) -> std::optional<int> {
            const auto& levels = mission.MissionLevel;
            // Mode is used below as the difficulty whose stars are counted, so -1 cannot be passed
            // on.
            if (!levels || !levels->Map || !levels->Map->UnlockMap || mission.Mode == -1) return {};
            return LevelsWon(levels->Map->ID, mission.Mode);
          });
}

void AchievementManager::MissionBossModeWin(const Told& onCompleted) {
  Recount(EDailyQuest::BOSS_MODE, Reach::CurrentTier, onCompleted,
          [](const MissionDailyQuest& mission, int total) {
            // Total only switches the condition on here; the goal itself is the tier's
            // TotalRequirement.
            return If(mission.bossModeWin && mission.bossModeWin->Total > 0,
                      SaturatedSum(total, 1));
          });
}

void AchievementManager::MissionEarnCoin(int addCoin, const Told& onCompleted) {
  Recount(EDailyQuest::EARN_MONEY, Reach::CurrentTier, onCompleted,
          [&](const MissionDailyQuest& mission, int total) {
            return If(mission.earnCoin && mission.earnCoin->TotalCoin > 0,
                      SaturatedSum(total, addCoin));
          });
}

void AchievementManager::MissionEarnStar(int totalStar, const Told& onCompleted) {
  Recount(EDailyQuest::EARN_STAR, Reach::AllTiers, onCompleted,
          [&](const MissionDailyQuest& mission, int) {
            return If(mission.earnStar && mission.earnStar->Total > 0, totalStar);
          });
}

void AchievementManager::MissionWeaponShop(const Told& onCompleted) {
  // Starting from -1, three bought guns across both lists give 2.
  int owned = -1;  // the first gun is no feat
  for (const auto& gun : ProfileManager::weaponsRifle) owned += gun->GetGunBuy();
  for (const auto& gun : ProfileManager::weaponsSpecial) owned += gun->GetGunBuy();
  Recount(EDailyQuest::WEAPON_SHOP, Reach::AllTiers, onCompleted,
          [&](const MissionDailyQuest& mission, int) {
            return If(mission.MissionUpgradeWeapon && mission.MissionUpgradeWeapon->UnLock, owned);
          });
}

// Only a DOING tier can pass, which is why the answer is true once. The total is saved with the
// state, because kills may so far exist in memory only.
bool AchievementManager::CheckAchievement(int id) {
  const AchievementData& record = DataLoader::achievement.at(id);
  Tier& tier = record.profile->Current();
  if (tier.State != AchievementProfile::DOING || tier.Total < record.Current().TotalRequirement)
    return false;
  tier.State.setValue(AchievementProfile::DONE);
  tier.Total.Save();
  return true;
}

// Expects a current tier that has reached its requirement. Surplus and icon are taken before CLEAR
// is set, because from then on Current() gives the next tier, if there is one.
void AchievementManager::ClearTier(int id) {
  using enum EDailyQuest;
  const AchievementData& record = DataLoader::achievement.at(id);
  AchievementProfile& saved = *record.profile;
  const int surplus = saved.Current().Total - record.Current().TotalRequirement;
  AddAchievement(record.Current());
  saved.Current().State.setValue(AchievementProfile::CLEAR);

  // These kinds add to their old total, so what was counted too much goes to the next tier: 130 of
  // 100 kills starts it 30 ahead. The others get their totals whole, and only note the surplus in
  // ResidueNumber.
  const bool carriesOver =
      record.Type == ENEMY || record.Type == EARN_MONEY || record.Type == BOSS_MODE;
  saved.ResidueNumber.setValue(carriesOver ? 0 : surplus);
  if (carriesOver) saved.Current().Total.setValue(SaturatedSum(saved.Current().Total, surplus));
  // The next tier may already be reached by its total; it then becomes DONE without waiting for
  // another event.
  CheckAchievement(id);
}

bool AchievementManager::hasCompleted() {
  return CountTiers([](const Tier& tier) { return tier.State == AchievementProfile::DONE; }) > 0;
}

int AchievementManager::GetAchivementCompleted() {
  return CountTiers([](const Tier& tier) { return tier.State != AchievementProfile::DOING; });
}

std::string AchievementManager::AchievementCompleted() {
  return Text(GetAchivementCompleted(), '/', CountTiers([](const Tier&) { return true; }));
}

// The paths grow into one string, such as "a@b@c", so an image path must not contain the
// separator. ClearTier calls this before it moves on.
void AchievementManager::AddAchievement(const InforAchievement& tier) {
  StringProfileData saved = ArrayAchivementCompleted();
  saved.setValue(saved.Data().value_or("").empty()
                     ? tier.Image
                     : Text(*saved.Data(), kBetweenIcons, tier.Image));
}

// A saved game may hold any path, and these are loaded.
std::deque<std::string> AchievementManager::GetLastAchievement() {
  std::deque<std::string> last;
  std::istringstream saved(ArrayAchivementCompleted().Data().value_or(""));
  for (std::string path; std::getline(saved, path, kBetweenIcons);) {
    if (IsIconOfSomeTier(path)) last.push_back(path);
    // Only known icons take a place, and the fifth pushes out the oldest. An empty string yields
    // no path at all, so the result is empty too.
    if (last.size() > kRemembered) last.pop_front();
  }
  return last;
}

}  // namespace game
