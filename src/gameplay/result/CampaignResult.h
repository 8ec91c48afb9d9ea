#pragma once

#include <array>

#include "engine/Routine.h"
#include "progression/rewards/Item.h"

namespace game {

class CardInforResult;
class PopupWinLost;
struct MissionData;
struct MissionDataLevel;

// What a level of the campaign brings: stars, rewards and the way on.
class CampaignResult {
 public:
  explicit CampaignResult(PopupWinLost& screen) : screen_(screen) {}

  Routine Win();
  Routine Lose();

  // Saves the stars of the level that was won, and opens what follows on it.
  static void SaveProgress(int stars);

 private:
  Routine ShowStars(std::array<bool, 3> isMet);
  Routine PayMissions(MissionDataLevel& level, std::array<bool, 3> isMet);
  Routine PayBoss(int missionsHadBefore);
  Routine PayCoins();
  void PayMission(MissionData& mission, CardInforResult& line);
  Routine CountLine(int line, float value, std::string (*write)(float));
  CardInforResult& Line(int index) const;

  PopupWinLost& screen_;
};

}  // namespace game
