/*
 * Draws the day's quests and counts what the player does towards them. GetData must run first: it
 * creates the saved state, draws on a new day, and fills DailyQuests and the profiles slot by
 * slot. Event functions then pick the slots by kind and conditions, and Report hands them to
 * CheckMission, which marks a quest DONE once. Counting does nothing before GetData, but IdMission
 * and Profile reach straight into the saved state.
 */
#include "progression/quests/DailyQuestManager.h"

#include <algorithm>
#include <deque>
#include <numeric>
#include <ranges>
#include <vector>

#include "core/MakeArray.h"
#include "core/SaturatedSum.h"
#include "core/data/LevelZone.h"
#include "core/data/ReadTable.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/UserProfile.h"
#include "gameplay/GameMode.h"
#include "level/boss_mode/BossModeProfile.h"
#include "menus/campaign/CampaignProfile.h"
#include "progression/daily/SavedDay.h"
#include "progression/quests/DailyQuestProfile.h"
#include "rtl_text/Localization.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

using Conditions = MissionDailyQuest;

template <class Part>
int TotalOf(const std::optional<Part>& part) {
  return part ? part->Total : -1;
}

// Winning once is enough without a map condition, and so is opening a map or meeting a star goal.
// Otherwise the quest asks for TotalLevel wins.
int LevelsAskedBy(const Conditions& mission) {
  if (!mission.MissionLevel || !mission.MissionLevel->Map) return 1;
  const Conditions::LevelDailyQuest::MapDailyQuest& map = *mission.MissionLevel->Map;
  return map.UnlockMap || map.TotalStar > 0 ? 1 : map.TotalLevel;
}

int RequirementOf(const DailyQuestType1& quest) {
  using enum EDailyQuest;
  const Conditions& mission = quest.Mission;
  switch (quest.Type) {
    case ENEMY:
      return TotalOf(mission.Enemy);
    case BOOSTER:
      return TotalOf(mission.MissionBooster);
    case BOSS:
      return TotalOf(mission.MissionBoss);
    case LEVEL:
      return LevelsAskedBy(mission);
    case WEAPON_SHOP:
      // A missing Upgrade gives -1, which is raised to 1, so the quest still asks for one visit
      // that counts.
      return mission.MissionUpgradeWeapon
                 ? std::max(TotalOf(mission.MissionUpgradeWeapon->Upgrade), 1)
                 : 1;
    case COMBO:
      return TotalOf(mission.MissionCombo);
    case TRANSFER:
      return TotalOf(mission.MissionTransfer);
    case CHARACTER_SHOP:
      return TotalOf(mission.characterShop);
    case PVP_FINISH:
      return mission.TotalRequirePvPFinish;
    case LUCKY_SPIN:
      return mission.TotalRequireLuckySpin;
    case LUCKY_GACHA:
      return mission.TotalRequireGacha;
    case PVP_WIN:
      return mission.TotalRequirePvPWin;
    case BOSS_MODE_FINISH:
      return mission.TotalRequireBossModeFinish;
    case BOSS_MODE_WIN:
      return mission.TotalRequireBossModeWin;
    default:
      return -1;
  }
}

DailyQuestType1 QuestOf(int id) {
  return ReadTable<DailyQuestType1>(SPaths::PathDailyQuest, "Mission", id);
}

// True if any zone of the level lists an enemy of this kind. It reads the level's table on each
// call, so it is best asked about few levels.
bool HasEnemy(int level, int kind) {
  const std::string path = Tables::Path(SPaths::PathMapCampaign, "Level", level);
  const LevelData description = ReadLevelData(Tables::Read(path), path);
  return std::ranges::any_of(description.points, [kind](const Points& zone) {
    return std::ranges::count(zone.enemyData.enemyDataInfo, kind, &EnemyDataInfo::type);
  });
}

// Bosses know their level but not the reverse, so all of them are searched. It takes a level, like
// HasEnemy, to fit IsInAnOpenLevel.
bool HasBoss(int level) {
  const int bosses = std::size(ProfileManager::bossModeProfile->bossProfiles);
  return std::ranges::any_of(std::views::iota(0, bosses),
                             [level](int boss) { return BossProfile::LevelOfBoss(boss) == level; });
}

// At whichever difficulty.
bool IsAnyLevelNew() {
  // One difficulty without a star is enough: a level with 3, 3 and 0 stars still counts.
  return std::ranges::any_of(ProfileManager::_CampaignProfile->MapsProfile, [](const auto& level) {
    return level.GetStar(GameMode::NORMAL) == 0 || level.GetStar(GameMode::HARD) == 0 ||
           level.GetStar(GameMode::SUPER_HARD) == 0;
  });
}

// The unlock test comes first, so the costlier condition runs on open levels only, and the first
// match ends the search.
template <class Condition>
bool IsInAnOpenLevel(const Condition& has) {
  const auto& levels = ProfileManager::_CampaignProfile->MapsProfile;
  for (int level = 0; level < std::ssize(levels); ++level)
    if (levels[level].GetUnlocked(GameMode::NORMAL) && has(level)) return true;
  return false;
}

// Whether the player can get to where the quest is done, and has what it takes.
bool IsOpen(const DailyQuestType1& quest) {
  const auto& enemy = quest.Mission.Enemy;
  const auto& weapon = quest.Mission.Weapon;
  const auto& levels = quest.Mission.MissionLevel;
  // Quests that lead to PvP or boss mode depend on that mode alone; the campaign conditions below
  // are not asked.
  if (quest.IDPopup == EIDPopup::PvP) return GameMode::IsOpen(GameMode::PvpMode);
  if (quest.IDPopup == EIDPopup::BOSSMODE) return GameMode::IsOpen(GameMode::Boss_Mode);
  if (quest.Type == EDailyQuest::BOSS && !IsInAnOpenLevel(HasBoss)) return false;
  if (levels && levels->Map && levels->Map->NewLevel && !IsAnyLevelNew()) return false;
  // A negative ID names no particular enemy, so there is nothing to look for.
  if (enemy && enemy->ID >= 0 &&
      !IsInAnOpenLevel([&](int level) { return HasEnemy(level, enemy->ID); }))
    return false;
  if (weapon && weapon->ID == Conditions::WeaponDailyQuest::SPECIAL_GUN &&
      std::ranges::none_of(ProfileManager::weaponsSpecial,
                           [](const auto& gun) { return gun->GetGunBuy(); }))
    return false;
  return quest.Mission.Mode <= 0 || GameMode::IsOpen(GameMode::Mode{quest.Mission.Mode});
}

}  // namespace

struct DailyQuestManager::Saved {
  // Each slot keeps the id of its quest, from 0 to 30, so a restart on the same day finds the same
  // draw.
  std::array<RangedProfileData, maxQuest> idMission = MakeArray<maxQuest>([](int slot) {
    return RangedProfileData(
        Text("com.mirodane.kelvastor2.DailyQuestManager.dailyquest.mission", slot), 0, 0, MAX - 1);
  });
  // That of the last draw.
  SavedDay day{"com.mirodane.kelvastor2.DailyQuestManager.dailyquest3"};
  // Filled in slot order, so the index is the slot. A deque keeps references to its elements valid
  // while more are appended.
  std::deque<DailyQuestProfile> quests;
};

DailyQuestManager& DailyQuestManager::Instance() {
  static DailyQuestManager instance;
  return instance;
}

// Starts from a new Saved each time, so a second call does not append to the old profiles. In test
// mode it leaves everything as it was.
void DailyQuestManager::GetData() {
  if (isTest) return;
  saved_ = std::make_shared<Saved>();
  // Midnight of today plus one day: at 15:30 this gives the coming midnight.
  endOfDay = std::chrono::floor<std::chrono::days>(LocalNow()) + std::chrono::days(1);
  // Asked once before Set stores the day, since the answer is needed again for the resets below.
  // Draw must also precede the loop, which reads the ids it saves.
  const bool isNewDay = saved_->day.IsNewDay();
  if (isNewDay) {
    saved_->day.Set();
    Draw();
  }
  for (int slot = 0; slot < maxQuest; ++slot) {
    DailyQuests[slot] = QuestOf(IdMission(slot));
    const auto& bosses = DailyQuests[slot].Mission.MissionBoss;
    DailyQuestProfile& quest =
        saved_->quests.emplace_back(slot, saved_->day.day(), bosses && bosses->Map);
    // The keys hold only the day of the year, so values from an earlier year have to be wiped.
    if (isNewDay) quest.Reset();
  }
}

// The first two slots have quests of their own; the last quest is never drawn.
void DailyQuestManager::Draw() {
  std::vector<int> pool(MAX - 1);
  std::iota(pool.begin(), pool.end(), 0);
  std::erase_if(pool, [](int id) { return !IsOpen(QuestOf(id)); });
  for (int slot = 0; slot < maxQuest; ++slot) {
    // The first two slots pick from fixed ranges without asking IsOpen; the others pick among the
    // open quests that are left.
    const int id = slot == 0   ? RandomUpTo(0, 1)
                   : slot == 1 ? RandomUpTo(3, 4)
                               : pool[RandomBelow(0, static_cast<int>(pool.size()))];
    // Keeps a quest from coming twice on one day. An id that was not open is not in the pool, and
    // erasing it changes nothing.
    std::erase(pool, id);
    saved_->idMission[slot].setValue(id);
  }
}

int DailyQuestManager::IdMission(int slot) const { return saved_->idMission.at(slot); }

DailyQuestProfile& DailyQuestManager::Profile(int slot) const { return saved_->quests.at(slot); }

// Relies on a quest paying in one currency: 500 gold and 0 gems gives 500 gold, 0 gold and 5 gems
// gives 5 gems. The result refers to the entry in DailyQuests, so it shows another quest after a
// new draw.
DailyQuestManager::InforQuest DailyQuestManager::InforOf(int slot) const {
  const DailyQuestType1& quest = DailyQuests.at(slot);
  return {quest.Type, std::max(quest.Gold, quest.Gem), quest.Gold > 0 ? Item::Gold : Item::Gem,
          quest};
}

std::string DailyQuestManager::InforQuest::Desc() const {
  return GetText(quest.IdDesc, quest.ValueDesc);
}

std::array<EDailyQuest, DailyQuestManager::maxQuest> DailyQuestManager::GetTypeMission() const {
  return MakeArray<maxQuest>([this](int slot) { return DailyQuests[slot].Type; });
}

DailyQuestManager::Progress DailyQuestManager::GetTotal(int slot) const {
  return {RequirementOf(DailyQuests.at(slot)), Profile(slot).Total};
}

// The state test lets a quest pass once only, so the lifetime count of completed quests rises by
// one for each. The total is saved here because kills and combos are merely noted until then.
bool DailyQuestManager::CheckMission(int slot, int requirement) {
  DailyQuestProfile& quest = Profile(slot);
  if (quest.Total < requirement || quest.State != DailyQuestProfile::NOT_DONE) return false;
  IntProfileData& completed = ProfileManager::userProfile->TotalCompletedDailyQuest;
  completed.setValue(SaturatedSum(completed, 1));
  quest.State.setValue(DailyQuestProfile::DONE);
  quest.Total.Save();
  return true;
}

void DailyQuestManager::SaveProgress() {
  if (!saved_) return;
  for (DailyQuestProfile& quest : saved_->quests) quest.Total.Save();
}

// Searches from the last slot down: with slots 2 and 5 DONE it gives 5. Without saved state it
// starts at -1 and never touches a profile.
int DailyQuestManager::CheckDailyQuest() const {
  int slot = saved_ ? maxQuest - 1 : -1;
  while (slot >= 0 && Profile(slot).State != DailyQuestProfile::DONE) --slot;
  return slot;
}

template <class Visit>
void DailyQuestManager::ForEachOf(EDailyQuest kind, const Visit& visit) {
  if (!IsCounting()) return;
  for (int slot = 0; slot < maxQuest; ++slot)
    if (DailyQuests[slot].Type == kind) visit(slot, DailyQuests[slot].Mission);
}

// Marks the difficulty in all profiles, whatever their kind, before it picks the slots whose quest
// accepts that difficulty.
template <class Visit>
void DailyQuestManager::ForEachAtThisDifficulty(EDailyQuest kind, const Visit& visit) {
  if (!IsCounting()) return;
  const int difficulty = GameMode::Instance().MODE;
  for (DailyQuestProfile& quest : saved_->quests) quest.SetMode(difficulty);
  ForEachOf(kind, [&](int slot, const Conditions& mission) {
    if (Conditions::Passes(mission.Mode, difficulty)) visit(slot, mission);
  });
}

// Moves only the first slot of this kind, where ForEachOf would visit each of them.
void DailyQuestManager::CountFirst(EDailyQuest kind, const Told& onCompleted) {
  const auto first = std::ranges::find(DailyQuests, kind, &DailyQuestType1::Type);
  if (IsCounting() && first != DailyQuests.end())
    Count(static_cast<int>(first - DailyQuests.begin()), RequirementOf(*first), onCompleted);
}

void DailyQuestManager::Count(int slot, int requirement, const Told& onCompleted) {
  Profile(slot).Total.setValue(SaturatedSum(Profile(slot).Total, 1));
  Report(slot, requirement, onCompleted);
}

// The callback hears of progress too, with false, and not only of completion.
void DailyQuestManager::Report(int slot, int requirement, const Told& onCompleted) {
  const bool isCompleted = CheckMission(slot, requirement);
  if (onCompleted) onCompleted(isCompleted, InforOf(slot));
}

void DailyQuestManager::MissionEnemy(int idEnemy, int idWeapon, int typeWeapon,
                                     const Told& onCompleted) {
  ForEachAtThisDifficulty(EDailyQuest::ENEMY, [&](int slot, const Conditions& mission) {
    if (!mission.CountsKill(idEnemy, idWeapon, typeWeapon)) return;
    Profile(slot).Total.Note(SaturatedSum(Profile(slot).Total, 1));
    Report(slot, mission.Enemy->Total, onCompleted);
  });
}

void DailyQuestManager::MisionBooster(int booster, const Told& onCompleted) {
  ForEachAtThisDifficulty(EDailyQuest::BOOSTER, [&](int slot, const Conditions& mission) {
    if (mission.MissionBooster && mission.MissionBooster->ID == booster)
      Count(slot, mission.MissionBooster->Total, onCompleted);
  });
}

void DailyQuestManager::MissionBoss(int map, int id, const Told& onCompleted) {
  ForEachAtThisDifficulty(EDailyQuest::BOSS, [&](int slot, const Conditions& mission) {
    if (!mission.MissionBoss) return;
    const auto& ofMap = mission.MissionBoss->Map;
    if (ofMap && !Conditions::Passes(ofMap->ID, map)) return;
    // Without FlagAny the quest names its bosses, and each counts once a day: beating the same one
    // twice adds 1. The flags exist because GetData asks for them whenever the quest has a map
    // condition.
    if (ofMap && !ofMap->FlagAny) {
      BoolProfileData& wasCounted = Profile(slot).IDLevelProfile.at(id);
      if (!ofMap->IDLevel.at(id) || wasCounted) return;
      wasCounted.setValue(true);
    }
    Count(slot, mission.MissionBoss->Total, onCompleted);
  });
}

void DailyQuestManager::Level(int map, int /*level*/, int totalStar, bool isRevive, bool isUnLocked,
                              bool isNewLevel, const Told& onCompleted) {
  ForEachAtThisDifficulty(EDailyQuest::LEVEL, [&](int slot, const Conditions& mission) {
    if (!mission.MissionLevel) return;
    const auto& [ofMap, revival] = *mission.MissionLevel;
    if (revival && revival->Revive != isRevive) return;
    if (!ofMap || (ofMap->UnlockMap && isUnLocked)) return Count(slot, 1, onCompleted);
    if (!Conditions::Passes(ofMap->ID, map)) return;
    // A star goal of -1 means none, so wins are counted up to TotalLevel, and NewLevel must match
    // exactly: if it is false, only a replayed level counts. With a star goal, one new level with
    // enough stars completes the quest.
    if (ofMap->TotalStar == -1) {
      if (ofMap->NewLevel == isNewLevel) Count(slot, ofMap->TotalLevel, onCompleted);
    } else if (isNewLevel && totalStar >= ofMap->TotalStar) {
      Count(slot, 1, onCompleted);
    }
  });
}

void DailyQuestManager::Combo(int maxCombo, int type, int id, const Told& onCompleted) {
  ForEachOf(EDailyQuest::COMBO, [&](int slot, const Conditions& mission) {
    const auto& combo = mission.MissionCombo;
    if (!combo || !Conditions::Passes(combo->TypeGun, type) ||
        !Conditions::Passes(combo->IDGun, id))
      return;
    // Total holds the best combo, not a sum: after 5, a combo of 3 changes nothing and one of 8
    // makes it 8. The callback stays silent until a combo reaches the goal.
    if (Profile(slot).Total < maxCombo) Profile(slot).Total.Note(maxCombo);
    if (maxCombo >= combo->Total) Report(slot, combo->Total, onCompleted);
  });
}

void DailyQuestManager::Transfer(const Told& onCompleted) {
  ForEachOf(EDailyQuest::TRANSFER, [&](int slot, const Conditions& mission) {
    Count(slot, TotalOf(mission.MissionTransfer), onCompleted);
  });
}

}  // namespace game
