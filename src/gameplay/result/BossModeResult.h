#pragma once

#include "engine/Routine.h"
#include "progression/rewards/Item.h"

namespace game {

class BossModeReward;
class PopupWinLost;

// What a fight of boss mode brings. All is granted in the frame of the win; the screen only tells.
class BossModeResult {
 public:
  explicit BossModeResult(PopupWinLost& screen) : screen_(screen) {}

  void SettleWin();
  Routine IEShowBossmodeWin();
  Routine IEShowBossmodeLost();

 private:
  struct Card {
    Item item{};
    int amount = 0;  // none is shown for 0
    int vipLevel = -1;
  };

  void GrantFirstWin(BossModeReward& paid);
  void GrantGems(BossModeReward& paid);

  PopupWinLost& screen_;
  Card firstWin_, gold_, gems_;
};

}  // namespace game
