/*
 * Gathers the progress of boss mode: rewards and records are indexed by boss id, fight counts by
 * difficulty.
 */
#pragma once

#include "bosses/EBoss.h"
#include "level/boss_mode/BossModeReward.h"
#include "level/boss_mode/BossProfile.h"

namespace game {

class BossModeProfile {
 public:
  BossModeProfile();

  std::array<BossModeReward, kBossCount> bossReward;
  std::array<BossProfile, kBossCount> bossProfiles;

  // Fights by difficulty, 0 to 2.
  int GetWinCount(int mode) const { return winCount_.at(mode); }
  int GetPlayCount(int mode) const { return playCount_.at(mode); }
  // Reads the count and stores it raised by one, from 4 to 5 for instance; a difficulty outside 0
  // to 2 throws at the array access.
  void UpWinCount(int mode) { winCount_.at(mode).setValue(GetWinCount(mode) + 1); }
  void UpPlayCount(int mode) { playCount_.at(mode).setValue(GetPlayCount(mode) + 1); }

 private:
  std::array<IntProfileData, 3> winCount_;
  std::array<IntProfileData, 3> playCount_;
};

}  // namespace game
