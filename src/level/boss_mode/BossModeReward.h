#pragma once

#include <array>

#include "core/persistence/BaseProfileDataType.h"

namespace game {

// What the player has been paid for beating one boss in boss mode.
class BossModeReward {
 public:
  enum State { kNeverWon, kToBePaid, kPaid };
  static constexpr int kBonusGems = 10;

  explicit BossModeReward(int id);

  IntProfileData StateReward;  // of the first win

  int GetTimesGemReward(int mode) const { return timesGetGem_.at(mode); }
  void AddTimesGemReward(int mode) { timesGetGem_.at(mode).setValue(GetTimesGemReward(mode) + 1); }

 private:
  std::array<IntProfileData, 3> timesGetGem_;  // by difficulty
};

}  // namespace game
