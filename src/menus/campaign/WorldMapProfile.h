/*
 * Remembers for one map which star chests were claimed, separately for each difficulty. The named
 * getters and setters only fix the difficulty index and pass through the general pair, so they all
 * share the same stored flags.
 */
#pragma once

#include <array>

#include "core/persistence/BaseProfileDataType.h"

namespace game {

// Which star chests of a world map the player has opened.
class WorldMapProfile {
 public:
  explicit WorldMapProfile(int map);

  // Chests 0 to 2, of each difficulty 0 to 2.
  bool GetClaimedGift(int mode, int chest) const { return isClaimed_.at(mode).at(chest); }
  // Stores the flag without looking at stars or giving a reward; both are left to the caller.
  void SetClaimedGift(int mode, int chest, bool isClaimed) {
    isClaimed_.at(mode).at(chest).setValue(isClaimed);
  }
  bool GetClaimedGiftNormal(int chest) const { return GetClaimedGift(0, chest); }
  bool GetClaimedGiftHard(int chest) const { return GetClaimedGift(1, chest); }
  bool GetClaimedGiftSuperHard(int chest) const { return GetClaimedGift(2, chest); }
  void SetClaimedGiftNormal(int chest, bool isClaimed) { SetClaimedGift(0, chest, isClaimed); }
  void SetClaimedGiftHard(int chest, bool isClaimed) { SetClaimedGift(1, chest, isClaimed); }
  void SetClaimedGiftSuperHard(int chest, bool isClaimed) { SetClaimedGift(2, chest, isClaimed); }

 private:
  // Difficulty comes first, then chest.
  std::array<std::array<BoolProfileData, 3>, 3> isClaimed_;
};

}  // namespace game
