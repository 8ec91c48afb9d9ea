#pragma once

#include <array>

#include "core/data/ELevel.h"
#include "core/persistence/RangedProfileData.h"

namespace game {

// What the player has reached in a level of the campaign, by difficulty: 0 to 2.
class MapProfile {
 public:
  explicit MapProfile(int level) : MapProfile(Text(level)) {}
  explicit MapProfile(ELevel level) : MapProfile(NameOf(level)) {}  // of the special campaign

  bool GetUnlocked(int mode) const { return isUnLocked_.at(mode); }
  void SetUnlocked(int mode, bool isUnlocked) { isUnLocked_.at(mode).setValue(isUnlocked); }
  int GetStar(int mode) const { return numberStar_.at(mode); }
  void SetStar(int mode, int stars);  // fewer than before change nothing

 private:
  explicit MapProfile(const std::string& level);  // as it stands in the keys

  std::array<BoolProfileData, 3> isUnLocked_;
  std::array<RangedProfileData, 3> numberStar_;
};

}  // namespace game
