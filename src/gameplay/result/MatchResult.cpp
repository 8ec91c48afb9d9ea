/*
 * Settles what a race or a co-operative fight pays, then tells of it on the result screen.
 * SettlePvp and SettleCoopWin work out the prize and its amount, keep them in the fields and hand
 * the reward over at once; a race also keeps the old score and the points. ShowRace, IEShowCoopWin
 * and ShowPoints only read those fields, so settling has to come before them.
 */
#include "gameplay/result/MatchResult.h"

#include <cmath>

#include "bosses/BossKinds.h"
#include "core/persistence/ProfileManager.h"
#include "gameplay/CardInforResult.h"
#include "gameplay/ClockText.h"
#include "gameplay/result/MatchTitle.h"
#include "gameplay/result/PopupWinLost.h"
#include "multiplayer/lobby/PvP_LocalPlayer.h"
#include "multiplayer/lobby/PvP_RoomProperty.h"
#include "multiplayer/lobby/PvpProfile.h"
#include "multiplayer/match/CoOpManager.h"
#include "multiplayer/match/CoOpMap.h"
#include "multiplayer/match/PVPManager.h"
#include "progression/popups/PopupManager.h"

namespace game {
namespace {

constexpr float kStep = 0.5f;  // s
constexpr int kCoopGold = 3000;
constexpr float kGoldOdds = 0.6f;
constexpr float kCommonCrateOdds = 0.3f;

}  // namespace

// The result lies between 0 and 30 and nears either end ever more slowly. Score 0 with a streak of
// 1 makes x 0 and gives 15; score 500 with the same streak makes x 1 and gives 22.5, cut to 22.
int MatchResult::PointsAt(int score, int winStreak) {
  const float x = 0.002f * static_cast<float>(score + 5 * winStreak - 5);
  return static_cast<int>(15 * (1 + x / (1 + std::abs(x))));
}

void MatchResult::SettlePvp(bool isWon) {
  const PvP_RoomProperty& room = PvP_RoomProperty::Instance();
  const int winnings = room.BettingAmount * room.Opponents();
  prize_ = room.Currency();
  amount_ = isWon ? winnings : -winnings;
  // The grant is one stake larger than the amount shown: a bet of 100 against 3 opponents shows
  // 300 and pays 400.
  if (isWon)
    screen_.Grant(prize_, winnings + room.BettingAmount, Text("_PvpWin_1vs", room.Opponents()));

  PvpProfile& profile = *ProfileManager::pvpProfile;
  scoreBefore_ = profile.Score;
  // Worked out before CountMatch hears of the outcome, so the points rest on the streak as it
  // stood before this race.
  points_ = PointsAt(scoreBefore_, profile.WinStreak()) * (isWon ? 1 : -1);
  profile.Score.setValue(scoreBefore_ + points_);
  profile.CountMatch(isWon);
}

void MatchResult::SettleCoopWin() {
  // Up to 0.6 is gold, up to 0.9 a common crate, above that an epic one: 0.75 gives one
  // Common_Crate.
  const float luck = RandomReal(0, 1);
  prize_ = luck <= kGoldOdds                      ? Item::Gold
           : luck <= kGoldOdds + kCommonCrateOdds ? Item::Common_Crate
                                                  : Item::Epic_Crate;
  amount_ = prize_ == Item::Gold ? kCoopGold : 1;
  PopupManager::SaveReward(prize_, amount_, "Coop");
}

Routine MatchResult::ShowRace() {
  struct Line {
    Localization0 name;
    const char* icon;
    float value;
    std::string (*write)(float);
  };
  const Line lines[] = {{Localization0::Time_Comsuming, "Hud/clock",
                         PVPManager::Instance()->totalPlayTime, ClockText},
                        {Localization0::Wave, "Hud/flag",
                         PvP_LocalPlayer::Instance().EnemyTurn + 1.0f, PopupWinLost::WriteWhole}};
  int count = 0;
  for (const Line& line : lines) {
    co_await Seconds(kStep);
    // CreateObj takes the whole number of cards wanted, so the new card is the last one, at count
    // - 1.
    screen_.listResult->CreateObj(++count);
    CardInforResult& card = *screen_.listResult->listObjs[count - 1]->Find<CardInforResult>();
    card.ShowValue(GetText(line.name), line.icon);
    // A loser's card reads zero during the pause before the number runs up.
    if (amount_ < 0) card.txt_Value->text = line.write(0);
    co_await Seconds(kStep);
    screen_.PlayTyping();
    PopupWinLost::CountUp(*card.txt_Value, line.value, line.write);
  }
  co_await Seconds(amount_ < 0 ? 2 * kStep : kStep);
  if (prize_ == Item::Gold) screen_.PlayScore();
  screen_.Reveal(prize_, amount_);
}

Routine MatchResult::IEShowCoopWin() {
  co_await Seconds(kStep);
  screen_.PlayScore();
  screen_.Reveal(prize_, amount_);
}

// Reveals nothing, so PopupWinLost finds no rewards and shows obj_NoItem.
Routine MatchResult::IEShowCoopLost() { co_await Seconds(kStep); }

void MatchResult::ShowFoe() const {
  screen_.ShowFoe(CoOpManager::Instance()->currentCoOpMap->boss);
}

void MatchResult::ShowPoints() const {
  const std::string unit = GetText(Localization0::Points);
  screen_.txt_PointPvp->text =
      Text(scoreBefore_, ' ', unit, points_ > 0 ? " <color=#74FF4FFF>+ " : " <color=#FF4F4FFF>- ",
           std::abs(points_), ' ', unit, "</color>");
}

}  // namespace game
