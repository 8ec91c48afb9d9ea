/*
 * Judges the three stars of a campaign level from public counters and flags that change during
 * play. StartCheck launches a routine that makes one pass: it marks the stars whose goals are met,
 * then announces them one after another. Calculator gives the same judgement as three plain flags
 * and leaves the notices alone. Both rest on IsMet, which reads the goal's text anew at each call,
 * and on CurrentLevel, whose null means that there is nothing to judge.
 */
#include "progression/quests/Mission.h"

#include <algorithm>
#include <string_view>

#include "core/ParseText.h"
#include "core/data/DataLoader.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/HUDManager.h"
#include "gameplay/UIShowInforManager.h"
#include "player/PlayerData.h"
#include "player/PlayerMain.h"
#include "rtl_text/Localization.h"

namespace game::StarMission {
namespace {

constexpr float kBetweenNotices = 0.5f;  // s

// What the index of a mission's requirement means.
constexpr int kAnything = -1;
constexpr int kLaser = 2;
constexpr int kBlade = 4;
constexpr int kGrenade = 5;

// Takes the first of the numbers that stand between bars; 0 if there is none.
template <class Number>
Number TakeNumber(std::string_view& text) {
  // Without a bar, find gives npos, which min turns into the end of the text, so the last number
  // needs no bar after it.
  const size_t bar = std::min(text.find('|'), text.size());
  const Number number = ParseNumber<Number>(text.substr(0, bar)).value_or(0);
  // The clamp keeps remove_prefix within the text when no bar was found; the text is then used up,
  // and later calls give 0.
  text.remove_prefix(std::min(bar + 1, text.size()));
  return number;
}

// It is read at every kill, so without a stream, which would allocate.
struct Requirement {
  // Each initializer eats its part of the same text, and members are initialized as declared, so
  // their declarations must keep the order of the text. "20|3|1" gives amount 20, index 3, family
  // 1; "20" alone gives index 0, which is not kAnything.
  explicit Requirement(std::string_view text)
      : amount(TakeNumber<float>(text)),
        index(TakeNumber<int>(text)),
        family(TakeNumber<int>(text)) {}
  float amount = 0;
  int index = 0;
  int family = 0;
};

// These can still be lost until the game is won.
bool IsJudgedAtTheEnd(EStarGame type) {
  switch (type) {
    // IsMet answers true for CLEAR at any time, so this entry is what holds its notice back until
    // the win.
    case EStarGame::CLEAR:
    case EStarGame::TIME:
    case EStarGame::HP_MAIN:
    case EStarGame::REVIVE:
    case EStarGame::DONT_USE_WEAPON:
    case EStarGame::DONT_USE_SKILL:
    case EStarGame::DONT_STOP_JETPACK:
      return true;
    default:
      return false;
  }
}

DataLoader::Missions& LevelsOf(GameMode::Mode difficulty) {
  if (difficulty == GameMode::HARD) return DataLoader::missionDataRoot_Hard;
  if (difficulty == GameMode::SUPER_HARD) return DataLoader::missionDataRoot_SuperHard;
  return DataLoader::missionDataRoot_Normal;
}

}  // namespace

MissionDataLevel* CurrentLevel() {
  const GameMode& mode = GameMode::Instance();
  if (mode.modePlay != GameMode::Campaign || mode.IsTutorial()) return nullptr;
  return &LevelsOf(mode.MODE).at(Game().Level).missionDataLevel;
}

int Gun::GetTotalEnemy() const {
  int total = 0;
  for (const auto& [kind, kills] : EnemyContain) total += kills;
  return total;
}

void Mission::StartCheck() {
  // CheckMission dereferences CurrentLevel untested, so this guard has to stay in front of it.
  if (CurrentLevel()) game_.StartRoutine(CheckMission());
}

Routine Mission::CheckMission() {
  // The reference points into the loaded tables and is used again after each pause, so they must
  // stay in place while the routine runs.
  const std::array<MissionData, 3>& missions = CurrentLevel()->missionData;
  for (size_t i = 0; i < missions.size(); ++i) {
    // A star saved from an earlier game counts as told, so it brings no second notice.
    if (missions[i].IsCompleted()) flagsInfor_[i] = InforFlag::Given;
    if (flagsInfor_[i] != InforFlag::None) continue;
    if (IsJudgedAtTheEnd(missions[i].type) && GameState() != EGamePlay::WIN) continue;
    if (IsMet(missions[i])) flagsInfor_[i] = InforFlag::Waiting;
  }
  for (size_t i = 0; i < missions.size(); ++i) {
    if (flagsInfor_[i] != InforFlag::Waiting) continue;
    // Set before the pause below, so that another check started meanwhile does not announce the
    // same star. It is set even if the game is not running and no notice appears.
    flagsInfor_[i] = InforFlag::Given;
    const MissionData& mission = missions[i];
    if (IsGameRunning())
      UIShowInforManager::Instance()->ShowMission(mission.gold, mission.MS, mission.Exp,
                                                  GetText(mission.idDesc, mission.valueDesc));
    co_await Seconds(kBetweenNotices);
  }
}

// Unlike the routine, this does not hold back goals that can still be lost, so before the win its
// answer is provisional. Without a level all three stay false.
std::array<bool, 3> Mission::Calculator() const {
  std::array<bool, 3> isMet{};
  if (const MissionDataLevel* level = CurrentLevel())
    for (size_t i = 0; i < isMet.size(); ++i) isMet[i] = IsMet(level->missionData[i]);
  return isMet;
}

bool Mission::IsMet(const MissionData& mission) const {
  const Requirement require(mission.require);
  switch (mission.type) {
    case EStarGame::CLEAR:
      return true;
    case EStarGame::COMBO:
      return CountCombo >= require.amount;
    case EStarGame::TIME:
      // A ceiling, unlike most amounts here: with "90", 90 s still earns the star and 90.5 s does
      // not.
      return TimeGamePlay <= require.amount;
    case EStarGame::HP_MAIN:
      return game_.hudManager->slideHp->value >= require.amount;
    case EStarGame::REVIVE:
      return !isRevive;
    case EStarGame::LAST_KILL_BOSS_BY:
      // Only the index matters here; the amount is not looked at.
      return (require.index == kBlade && isKnifeBoss) || (require.index == kLaser && isLaserBoss);
    case EStarGame::KILL_ENEMY_BY:
      if (require.index == kGrenade) return CountKillByGrenades >= require.amount;
      if (require.index == kBlade) return KillEnemyByKnife >= require.amount;
      // Counts kills by whatever means, but only for -1. An index that is none of the three is
      // never met.
      return require.index == kAnything && game_.TotalEnemyKilled >= require.amount;
    case EStarGame::KILL_ENEMY_TRUCK:
      return CountKillEnemyTruck >= require.amount;
    case EStarGame::DONT_USE_WEAPON:
      return require.index == kGrenade && isDontUseGrenades;
    case EStarGame::USE_SKILL_BY:
      return CountUseSkills >= require.amount;
    case EStarGame::DONT_USE_SKILL:
      return CountUseSkills <= 0;
    case EStarGame::DONT_STOP_JETPACK:
      return !isJetpackTouchGround;
    case EStarGame::DESTROY_CH_47:
      // The flag is needed because the time starts at 0, which would pass as early enough before
      // anything was destroyed.
      return isDestroyCH_47 && timeDestroyCH_47 <= require.amount;
    case EStarGame::KILL_ENEMY_WITH_GUN: {
      const Gun* gun = GunOf(require.family, require.index);
      return gun && gun->GetTotalEnemy() >= require.amount;
    }
    case EStarGame::REACH_COMBO_WITH_GUN: {
      const Gun* gun = GunOf(require.family, require.index);
      return gun && gun->TotalCombo >= require.amount;
    }
  }
  return false;
}

const Gun* Mission::GunOf(int family, int number) const {
  // One check serves both arrays, as they are equally long. It also refuses kAnything, so a goal
  // for a gun has to name one gun.
  if (number < 0 || number >= static_cast<int>(weaponsRigle.size())) return nullptr;
  if (family == 0) return &weaponsRigle[number];
  return family == 1 ? &weaponsSpecial[number] : nullptr;
}

void Mission::AddComboToGun() {
  const Ref<PlayerMain>& player = game_.player;
  if (!player) return;
  const PlayerData& data = *player->_PlayerData;
  // The player's current gun picks the array. Here an ID outside 0 to 5 throws, whereas GunOf
  // answers null.
  Gun& gun = player->isGunDefault ? weaponsRigle.at(data.IDGUN1) : weaponsSpecial.at(data.IDGUN2);
  ++gun.TotalCombo;
}

}  // namespace game::StarMission
