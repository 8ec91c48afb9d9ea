/*
 * Keeps the match tally and gathers the player's current power, VIP level and rank from their
 * managers, so those three are not stored here.
 */
#include "multiplayer/lobby/PvpProfile.h"

#include "core/persistence/ProfileManager.h"
#include "progression/rewards/PowerManager.h"
#include "progression/rewards/RankInfor.h"
#include "progression/rewards/RankManager.h"
#include "progression/rewards/VipManager.h"

namespace game {

void PvpProfile::CountMatch(bool isWon) {
  TotalMatch.setValue(TotalMatch + 1);
  TotalWinMatch.setValue(TotalWinMatch + isWon);
  // Both totals must be updated first. The division drops the fraction: 2 wins in 3 matches give
  // 66.
  WinRate.setValue(100 * TotalWinMatch / TotalMatch);
}

int PvpProfile::Power() const { return PowerManager::TotalPower(); }

int PvpProfile::Vip() const { return VipManager::LevelCurrent(); }

int PvpProfile::RankLevel() const {
  return RankManager::GetRankCurrentByExp(*ProfileManager::ExpRankProfile).Level;
}

}  // namespace game
