#pragma once

#include <array>

#include "core/persistence/BaseProfileDataType.h"

namespace game {

// The parts of weapons that the player has collected.
class PartOfGunProtile {
 public:
  PartOfGunProtile();

  int GetPartOfPrimary(int id) const { return partOfPrimarys_.at(id); }
  int GetPartOfSpecial(int id) const { return partOfSpecials_.at(id); }
  // Parts of a gun that the player has raise its level at once.
  void SetPartOfPrimary(int id, int part);
  void SetPartOfSpecial(int id, int part);

 private:
  std::array<IntProfileData, 5> partOfPrimarys_;
  std::array<IntProfileData, 5> partOfSpecials_;
  std::array<IntProfileData, 2> partOfKnifes_;
};

}  // namespace game
