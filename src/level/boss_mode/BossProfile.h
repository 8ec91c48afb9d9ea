#pragma once

#include <array>

#include "core/persistence/BaseProfileDataType.h"

namespace game {

// What the player has reached against one boss in boss mode, by difficulty: 0 to 2.
class BossProfile {
 public:
  explicit BossProfile(int id);

  bool CheckUnlock(int mode) const { return unlockModes_.at(mode); }
  void SetUnlock(int mode, bool isUnlocked) { unlockModes_.at(mode).setValue(isUnlocked); }
  bool HasLucky(int mode) const { return !receivedLuckys_.at(mode); }  // a reward still to be had
  void ReceivedLucky(int mode) { receivedLuckys_.at(mode).setValue(true); }

  static int LevelOfBoss(int bossId);  // the campaign's, which opens him; -1: none does
  // Whether that level is won.
  static bool CheckUnlockBoss(int bossId);

 private:
  std::array<BoolProfileData, 3> unlockModes_;
  IntProfileData timesPlay_;
  std::array<BoolProfileData, 3> receivedLuckys_;
};

}  // namespace game
