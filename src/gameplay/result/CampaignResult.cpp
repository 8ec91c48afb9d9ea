/*
 * Settles a finished campaign level first and tells of it afterwards. SettleWin or SettleLoss
 * grants and stores the rewards at once, and keeps the outcome in stars_, gems_, vipGems_,
 * vipLevel_ and coins_. The IEShow routines read these fields and reveal them with pauses, without
 * granting anything, so the settling call has to come first on the same object. Within SettleWin
 * the missions go first, because the saved progress, the quests and the boss reward all depend on
 * the stars they mark. The tutorial takes a short path through both halves, with a fixed sum of
 * gold and no stars.
 */
#include "gameplay/result/CampaignResult.h"

#include <algorithm>

#include "bosses/EBoss.h"
#include "core/data/GameConfig.h"
#include "core/persistence/ProfileManager.h"
#include "engine/World.h"
#include "gameplay/BossOfLevel.h"
#include "gameplay/CardInforResult.h"
#include "gameplay/ClockText.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/UIMiniMap.h"
#include "gameplay/UIShowInforManager.h"
#include "gameplay/result/PopupWinLost.h"
#include "level/boss_mode/BossModeProfile.h"
#include "menus/campaign/CampaignProfile.h"
#include "menus/shell/ReadingOrder.h"
#include "online/analytics/FireBaseManager.h"
#include "progression/quests/Mission.h"
#include "progression/quests/QuestToasts.h"
#include "progression/quests/StarMission.h"
#include "progression/rewards/VipData.h"
#include "progression/shop/InAppProfile.h"
#include "rtl_text/Localization.h"

namespace game {
namespace {

constexpr float kStep = 0.5f;      // s between two things that appear
constexpr float kStarTime = 0.6f;  // s that a star has for itself
constexpr int kLevelsInMap = GameConfig::CAMPAIGN_LEVEL_MAX_INMAP;
constexpr int kTutorialGold = 500;
constexpr int kBossGems = 5;  // for the first time

// Pads to four digits: 7 becomes 0007. The min keeps the unsigned subtraction from wrapping for
// longer numbers, so 12345 stays as it is.
std::string WriteKills(float kills) {
  const std::string number = PopupWinLost::WriteWhole(kills);
  return std::string(4 - std::min<size_t>(number.size(), 4), '0') + number;
}

// Cuts the fraction off instead of rounding: 0.756 gives 75%.
std::string WritePercent(float part) { return Text(static_cast<int>(part * 100), '%'); }

// At the two harder difficulties the player stays in the map that he has chosen.
int LevelAfter(int level, int difficulty) {
  // Levels count from 0 through all maps. If a map had 10 levels, level 9 would lead to 10 at
  // NORMAL and stay at 9 at another difficulty. The very last level leads to itself.
  const bool endsMap = level % kLevelsInMap == kLevelsInMap - 1;
  const bool isLast = level == GameConfig::CAMPAIGN_LEVEL_MAX - 1;
  return isLast || (endsMap && difficulty != GameMode::NORMAL) ? level : level + 1;
}

// After the stars are saved, so that the last level of a map counts for it.
void CountForQuests(int stars, bool isNewLevel) {
  const GameMode& mode = GameMode::Instance();
  if (mode.modePlay == GameMode::Campaign) {
    const int level = Game().Level;
    const int map = level / kLevelsInMap;
    const bool opensMap = LevelAfter(level, mode.MODE) / kLevelsInMap > map;
    AchievementManager::MissionUnlockMap(ToastAchievement);
    DailyQuestManager::Instance().Level(map, level % kLevelsInMap, stars,
                                        !Game().mMission->isRevive, opensMap, isNewLevel,
                                        ToastQuest);
  }
  AchievementManager::MissionEarnStar(ProfileManager::_CampaignProfile->GetTotalStar(),
                                      ToastAchievement);
}

}  // namespace

void CampaignResult::SaveProgress(int stars) {
  const GameMode& mode = GameMode::Instance();
  const int level = Game().Level;
  if (mode.modePlay == GameMode::Special_Campaign) {
    auto& levels = ProfileManager::MapSpecialProfiles;
    const size_t index = level - GameConfig::START_LEVEL_SPECIAL;
    // A special level opens its own next difficulty, not the next level. A level below
    // START_LEVEL_SPECIAL turns into a huge index and fails the size test.
    if (index < levels.size() && mode.MODE < GameMode::SUPER_HARD)
      levels[index]->SetUnlocked(mode.MODE + 1, true);
    return;
  }
  auto& levels = ProfileManager::_CampaignProfile->MapsProfile;
  levels.at(level).SetStar(mode.MODE, stars);
  GameMode::CheckUnlockDifficulty();
  const int next = LevelAfter(level, mode.MODE);
  levels.at(next).SetUnlocked(mode.MODE, true);
  // The running number is split into map and place: with 10 levels in a map, 23 would be map 2,
  // place 3.
  ProfileManager::MapCurrent = next / kLevelsInMap;
  ProfileManager::LevelCurrent = next % kLevelsInMap;
}

void CampaignResult::SettleWin() {
  // Leaves before any mission, star or progress is touched.
  if (GameMode::Instance().IsTutorial()) {
    screen_.ShowFoe(EBoss::Ultron);
    return screen_.Grant(Item::Gold, kTutorialGold, "_Tutorial");
  }
  const std::array<bool, 3> isMet = Game().mMission->Calculator();
  for (size_t i = 0; i < isMet.size(); ++i) stars_[i].isMet = isMet[i];
  // Fills wasCompleted, which IsNew and IsCompleted need below. Without mission data it stays
  // false, so each star that is met counts as new.
  if (MissionDataLevel* level = StarMission::CurrentLevel()) PayMissions(*level);
  // Stars from earlier games count here, but not for the quests in the next line. With missions 0
  // and 1 done before, and 0 and 2 met now, 3 stars are saved and the quests get 2.
  SaveProgress(static_cast<int>(std::ranges::count_if(stars_, &Star::IsCompleted)));
  CountForQuests(static_cast<int>(std::ranges::count(isMet, true)), stars_[0].IsNew());
  if (const std::optional<EBoss> boss = BossOfLevel()) {
    if (stars_[0].IsNew()) PayBoss();
    // Stands outside the test for a new star, so a repeated win also unlocks the boss at this
    // difficulty.
    ProfileManager::bossModeProfile->bossProfiles.at(static_cast<int>(*boss))
        .SetUnlock(GameMode::Instance().MODE, true);
  }
  coins_ = Game().COIN_COLLECTED;
  screen_.Grant(Item::Gold, coins_, "_CampainWin_Collected");
  if (GameMode::Instance().EMode() == GameMode::NORMAL)
    FireBaseManager::LogMarketing(FireBaseManager::LEVEL_MARKETING, Game().Level);
}

void CampaignResult::SettleLoss() {
  // Collected coins are kept on a loss as well.
  coins_ = Game().COIN_COLLECTED;
  screen_.Grant(Item::Gold, coins_, "_CampainLost_Collected");
}

void CampaignResult::PayMissions(MissionDataLevel& level) {
  for (size_t i = 0; i < stars_.size(); ++i) {
    MissionData& mission = level.missionData[i];
    // Has to be read before SetCompleted below. The routines run when the mission data already
    // says completed, and only this copy still tells them which stars are new.
    stars_[i].wasCompleted = mission.IsCompleted();
    if (!stars_[i].IsNew()) continue;
    const std::string reason = Text("_CampainWin_Mission_", i);
    screen_.Grant(Item::Gold, mission.gold, reason);
    screen_.Grant(Item::Exp, CardInforResult::ExpOf(mission), reason);
    mission.SetCompleted(true);
  }
}

void CampaignResult::PayBoss() {
  gems_ = kBossGems;
  screen_.Grant(Item::Gem, gems_, "_CampaignWin");
  const VipProfile& vip = ProfileManager::inAppProfile->vipProfile;
  // The VIP bonus needs a level with no mission completed before this game. If mission 1 was done
  // earlier and mission 0 is new, the 5 gems are paid without it.
  if (std::ranges::any_of(stars_, &Star::wasCompleted) || !vip.Current()) return;
  vipLevel_ = vip.level();
  vipGems_ = vip.Current()->dailyReward.GemBonusBossInCampaign;
  screen_.Grant(Item::Gem, vipGems_, Text("_CampaignWin_VIP", vipLevel_));
}

Routine CampaignResult::IEShowCampaignWin() {
  if (GameMode::Instance().IsTutorial()) {
    co_await Seconds(1);
    screen_.PlayScore();
    screen_.Reveal(Item::Gold, kTutorialGold);
    co_return;
  }
  if (const MissionDataLevel* level = StarMission::CurrentLevel()) {
    co_await Seconds(kStep);
    // The lines must exist before Line(i) is used, since it looks them up by index in listObjs.
    screen_.listResult->CreateObj(static_cast<int>(stars_.size()));
    for (size_t i = 0; i < stars_.size(); ++i)
      Line(i).ShowMission(level->missionData[i], stars_[i].wasCompleted);
    co_await ShowStars();
    co_await ShowMissions(*level);
    co_await ShowGems();
  }
  co_await ShowCoins();
}

Routine CampaignResult::ShowStars() {
  co_await Seconds(kStep);
  // Read from the left, stars 0, 1 and 2 take places 2, 1 and 0; read from the right, the index is
  // the place.
  for (size_t i = 0; i < stars_.size(); ++i) {
    // The places stand from right to left.
    const size_t place = ReadingOrder::IsFromRight() ? i : stars_.size() - 1 - i;
    (stars_[i].isMet ? screen_.Obj_StarsOn : screen_.Obj_StarsOff).at(place)->Switch(true);
    co_await Seconds(kStarTime);
  }
}

Routine CampaignResult::ShowMissions(const MissionDataLevel& level) {
  for (size_t i = 0; i < stars_.size(); ++i) {
    // The wait comes before the test, so a star that is not new still takes its half second.
    co_await Seconds(kStep);
    if (!stars_[i].IsNew()) continue;
    const MissionData& mission = level.missionData[i];
    const int exp = CardInforResult::ExpOf(mission);
    Line(i).ShowStar(true);
    screen_.PlayScore();
    PopupWinLost::CountUp(*Line(i).txt_Gold, static_cast<float>(mission.gold));
    PopupWinLost::CountUp(*Line(i).txt_Exp, static_cast<float>(exp));
    screen_.Reveal(Item::Gold, mission.gold);
    screen_.Reveal(Item::Exp, exp);
  }
  // Only the first completion of mission 0 on that level at NORMAL tells of the unlocking; a
  // replay stays quiet.
  if (stars_[0].IsNew() && GameMode::Instance().MODE == GameMode::NORMAL &&
      Game().Level == GameMode::kLevelThatOpensPvp)
    UIShowInforManager::Instance()->ShowUnlock(GetText(Localization0::Pvp_Mode_is_unlocked));
}

Routine CampaignResult::ShowGems() {
  if (gems_ <= 0) co_return;
  co_await Seconds(kStep);
  screen_.Reveal(Item::Gem, gems_);
  co_await Seconds(kStep);
  // PayBoss sets vipGems_ only after gems_, so the return above never hides a bonus.
  if (vipGems_ <= 0) co_return;
  screen_.Reveal(Item::Gem, vipGems_, vipLevel_);
  co_await Seconds(kStep);
}

Routine CampaignResult::ShowCoins() {
  if (coins_ <= 0) co_return;
  co_await Seconds(kStep);
  screen_.PlayScore();
  screen_.Reveal(Item::Gold, coins_);
}

Routine CampaignResult::IEShowCampaignLost() {
  co_await Seconds(kStep);
  screen_.listResult->CreateObj(3);
  Line(0).ShowValue(GetText(Localization0::Time_Comsuming), "Hud/clock");
  Line(1).ShowValue(GetText(Localization0::Enemies_Killed), "Hud/skull");
  Line(2).ShowValue(GetText(Localization0::Percent_Completed), "Hud/flag");
  // CountLine waits half a second and starts the counting without awaiting it, so the three lines
  // follow each other at a steady pace.
  co_await CountLine(0, Game().mMission->TimeGamePlay, ClockText);
  co_await CountLine(1, static_cast<float>(Game().TotalEnemyKilled), WriteKills);
  const Ref<UIMiniMap> map = screen_.world().FindFirst<UIMiniMap>(SceneObject::Reach::All);
  // A scene without a mini map shows 0%.
  co_await CountLine(2, map ? map->percent_distance_completed : 0, WritePercent);
  co_await ShowCoins();
}

// write is a plain function pointer, so a lambda that captures something cannot be passed.
Routine CampaignResult::CountLine(int line, float value, std::string (*write)(float)) {
  co_await Seconds(kStep);
  // A value of 0 has nothing to count up, so it makes no typing sound.
  if (value > 0) screen_.PlayTyping();
  PopupWinLost::CountUp(*Line(line).txt_Value, value, write);
}

CardInforResult& CampaignResult::Line(int index) const {
  return *screen_.listResult->listObjs.at(index)->Find<CardInforResult>();
}

}  // namespace game
