#pragma once

#include "core/Game.h"
#include "engine/Routine.h"
#include "progression/rewards/Item.h"

namespace game {

class PopupWinLost;

// What a race or a co-operative fight is worth. All is stored as the result opens; the routines
// only tell of it.
class MatchResult {
 public:
  explicit MatchResult(PopupWinLost& screen) : screen_(screen) {}

  static int PointsAt(int score, int winStreak);  // that a race wins or loses

  void SettlePvp(bool isWon);
  void SettleCoopWin();
  Routine IEShowPvpWin() { return ShowRace(); }
  Routine IEShowPvpLost() { return ShowRace(); }
  Routine IEShowCoopWin();
  Routine IEShowCoopLost();
  void ShowFoe() const;
  void ShowPoints() const;

 private:
  Routine ShowRace();

  PopupWinLost& screen_;
  Item prize_{};
  int amount_ = 0;  // below 0: what the stake has cost
  int scoreBefore_ = 0;
  int points_ = 0;
};

}  // namespace game
