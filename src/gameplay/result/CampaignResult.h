#pragma once

#include <array>
#include <string>

#include "engine/Routine.h"
#include "progression/rewards/Item.h"

namespace game {

class CardInforResult;
class PopupWinLost;
struct MissionDataLevel;

// What a level of the campaign brings: stars, rewards and the way on. All of it is stored in the
// frame of the result; the routines only tell of it.
class CampaignResult {
 public:
  explicit CampaignResult(PopupWinLost& screen) : screen_(screen) {}

  void SettleWin();
  void SettleLoss();
  Routine IEShowCampaignWin();
  Routine IEShowCampaignLost();

  // Saves the stars of the level that was won, and opens what follows on it.
  static void SaveProgress(int stars);

 private:
  struct Star {
    bool isMet = false;
    bool wasCompleted = false;  // before this game
    bool IsNew() const { return isMet && !wasCompleted; }
    bool IsCompleted() const { return isMet || wasCompleted; }
  };

  void PayMissions(MissionDataLevel& level);
  void PayBoss();
  Routine ShowStars();
  Routine ShowMissions(const MissionDataLevel& level);
  Routine ShowGems();
  Routine ShowCoins();
  Routine CountLine(int line, float value, std::string (*write)(float));
  CardInforResult& Line(int index) const;

  PopupWinLost& screen_;
  std::array<Star, 3> stars_;
  int gems_ = 0;
  int vipGems_ = 0;
  int vipLevel_ = -1;
  int coins_ = 0;
};

}  // namespace game
