#include "gameplay/result/CampaignResult.h"

#include <algorithm>

#include "bosses/EBoss.h"
#include "core/data/GameConfig.h"
#include "core/persistence/ProfileManager.h"
#include "engine/World.h"
#include "gameplay/CardInforResult.h"
#include "gameplay/ClockText.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/UIMiniMap.h"
#include "gameplay/UIShowInforManager.h"
#include "gameplay/result/PopupWinLost.h"
#include "level/boss_mode/BossModeProfile.h"
#include "menus/campaign/CampaignProfile.h"
#include "progression/quests/Mission.h"
#include "progression/quests/StarMission.h"
#include "progression/rewards/VipData.h"
#include "progression/shop/InAppProfile.h"
#include "rtl_text/Localization.h"

namespace game {
namespace {

constexpr float kStep = 0.5f;      // s between two things that appear
constexpr float kStarTime = 0.6f;  // s that a star has for itself
constexpr int kTutorialGold = 500;
constexpr int kBossGems = 5;  // for the first time
constexpr int kPvpOpensAtLevel = 12;

GameManager& Game() { return *GameManager::Instance(); }

std::string WriteKills(float kills) {
  const std::string number = PopupWinLost::WriteWhole(kills);
  return std::string(4 - std::min<size_t>(number.size(), 4), '0') + number;
}

std::string WritePercent(float part) { return Text(static_cast<int>(part * 100), '%'); }

// At the two harder difficulties the player stays in the map that he has chosen.
int LevelAfter(int level, int difficulty) {
  constexpr int kLevelsInMap = GameConfig::CAMPAIGN_LEVEL_MAX_INMAP;
  const bool endsMap = level % kLevelsInMap == kLevelsInMap - 1;
  const bool isLast = level == GameConfig::CAMPAIGN_LEVEL_MAX - 1;
  return isLast || (endsMap && difficulty != GameMode::NORMAL) ? level : level + 1;
}

}  // namespace

void CampaignResult::SaveProgress(int stars) {
  const GameMode& mode = GameMode::Instance();
  const int level = Game().Level;
  if (mode.modePlay == GameMode::Special_Campaign) {
    auto& levels = ProfileManager::MapSpecialProfiles;
    const size_t index = level - GameConfig::START_LEVEL_SPECIAL;
    if (index < levels.size() && mode.MODE < GameMode::SUPER_HARD)
      levels[index]->SetUnlocked(mode.MODE + 1, true);
    return;
  }
  auto& levels = ProfileManager::_CampaignProfile->MapsProfile;
  levels.at(level).SetStar(mode.MODE, stars);
  GameMode::CheckUnlockDifficulty();
  const int next = LevelAfter(level, mode.MODE);
  levels.at(next).SetUnlocked(mode.MODE, true);
  ProfileManager::MapCurrent = next / GameConfig::CAMPAIGN_LEVEL_MAX_INMAP;
  ProfileManager::LevelCurrent = next % GameConfig::CAMPAIGN_LEVEL_MAX_INMAP;
  if (const int boss = StarMission::CurrentLevel()->idBoss; boss >= 0)
    ProfileManager::bossModeProfile->bossProfiles.at(boss).SetUnlock(mode.MODE, true);
}

Routine CampaignResult::Win() {
  if (GameMode::Instance().IsTutorial()) {
    co_await Seconds(1);
    screen_.PlayScore();
    screen_.Pay(Item::Gold, kTutorialGold);
    co_return;
  }
  const std::array<bool, 3> isMet = Game().mMission->Calculator();
  SaveProgress(static_cast<int>(std::count(isMet.begin(), isMet.end(), true)));
  if (MissionDataLevel* level = StarMission::CurrentLevel()) {
    co_await Seconds(kStep);
    screen_.listResult->CreateObj(static_cast<int>(isMet.size()));
    for (size_t i = 0; i < isMet.size(); ++i) Line(i).ShowMission(level->missionData[i]);
    co_await ShowStars(isMet);
    co_await PayMissions(*level, isMet);
  }
  co_await PayCoins();
}

Routine CampaignResult::ShowStars(std::array<bool, 3> isMet) {
  co_await Seconds(kStep);
  for (size_t i = 0; i < isMet.size(); ++i) {
    (isMet[i] ? screen_.Obj_StarsOn : screen_.Obj_StarsOff).at(i)->Switch(true);
    co_await Seconds(kStarTime);
  }
}

Routine CampaignResult::PayMissions(MissionDataLevel& level, std::array<bool, 3> isMet) {
  const bool isLevelNew = !level.missionData[0].IsCompleted() && isMet[0];
  int hadBefore = 0;
  for (size_t i = 0; i < isMet.size(); ++i) {
    co_await Seconds(kStep);
    MissionData& mission = level.missionData[i];
    if (mission.IsCompleted()) {
      ++hadBefore;
    } else if (isMet[i]) {
      PayMission(mission, Line(i));
    }
  }
  if (!isLevelNew) co_return;
  if (Game().Level == kPvpOpensAtLevel)
    UIShowInforManager::Instance()->ShowUnlock(GetText(Localization0::Pvp_Mode_is_unlocked));
  if (level.idBoss >= 0) co_await PayBoss(hadBefore);
}

// It counts as completed in the same frame, so that it can never be paid again.
void CampaignResult::PayMission(MissionData& mission, CardInforResult& line) {
  const int exp = CardInforResult::ExpOf(mission);
  line.ShowStar(true);
  screen_.PlayScore();
  PopupWinLost::CountUp(*line.txt_Gold, static_cast<float>(mission.gold));
  PopupWinLost::CountUp(*line.txt_Exp, static_cast<float>(exp));
  screen_.Pay(Item::Gold, mission.gold);
  screen_.Pay(Item::Exp, exp);
  mission.SetCompleted(true);
}

Routine CampaignResult::PayBoss(int missionsHadBefore) {
  co_await Seconds(kStep);
  screen_.Pay(Item::Gem, kBossGems);
  const VipProfile& vip = ProfileManager::inAppProfile->vipProfile;
  if (missionsHadBefore > 0 || !vip.Current()) co_return;
  co_await Seconds(kStep);
  screen_.Pay(Item::Gem, vip.Current()->dailyReward.GemBonusBossInCampaign, vip.level());
}

Routine CampaignResult::PayCoins() {
  const int coins = Game().COIN_COLLECTED;
  if (coins <= 0) co_return;
  co_await Seconds(kStep);
  screen_.PlayScore();
  screen_.Pay(Item::Gold, coins);
}

Routine CampaignResult::Lose() {
  co_await Seconds(kStep);
  screen_.listResult->CreateObj(3);
  Line(0).ShowValue(GetText(Localization0::Time_Comsuming), "Hud/clock");
  Line(1).ShowValue(GetText(Localization0::Enemies_Killed), "Hud/skull");
  Line(2).ShowValue(GetText(Localization0::Percent_Completed), "Hud/flag");
  co_await CountLine(0, Game().mMission->TimeGamePlay, ClockText);
  co_await CountLine(1, static_cast<float>(Game().TotalEnemyKilled), WriteKills);
  const Ref<UIMiniMap> map = screen_.world().FindFirst<UIMiniMap>(SceneObject::Reach::All);
  co_await CountLine(2, map ? map->percent_distance_completed : 0, WritePercent);
  co_await PayCoins();
}

Routine CampaignResult::CountLine(int line, float value, std::string (*write)(float)) {
  co_await Seconds(kStep);
  if (value > 0) screen_.PlayTyping();
  PopupWinLost::CountUp(*Line(line).txt_Value, value, write);
}

CardInforResult& CampaignResult::Line(int index) const {
  return *screen_.listResult->listObjs.at(index)->Find<CardInforResult>();
}

}  // namespace game
