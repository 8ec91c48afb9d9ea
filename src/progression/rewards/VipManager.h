#pragma once

#include <string>

#include "progression/rewards/InforReward.h"

namespace game {

struct VipLevel;
struct VipReward;

// Answers questions about the VIP ladder. The shown number of a level is its index + 1.
struct VipManager {
  static VipManager Instance() { return {}; }

  static int Exp();                        // the player's points
  static const VipLevel* GetVipCurrent();  // absent without a level
  static int LevelCurrent();               // the player's shown number
  static int LevelCurrent(int points);     // the index; -1: none

  static const VipReward& Benefits();                   // the player's; all empty without a level
  static InforReward Doubled(const InforReward& line);  // and marked with his level

  // How far so many points are on the way from a shown number to the next.
  static float ExpCurrent01(int points, int shown);
  static std::string ExpCurrent(int points, int shown);  // "30/100"
};

}  // namespace game
