#pragma once

#include <array>

#include "progression/daily/SavedDay.h"
#include "progression/shop/PackProfile.h"

namespace game {

// The one pack that is on sale today.
class DailySaleProfile {
 public:
  static constexpr int kPacks = 13;

  DailySaleProfile();

 private:
  // That of the last draw.
  SavedDay saveDay_{"com.mirodane.kelvastor2.DailySaleProfile.SaveDayProfile2"};

 public:
  RangedProfileData ID;  // -1: the player has taken it

  void Calculator();                                     // weighs the packs
  int GetID() const { return DrawPack(packsProfile_); }  // -1: no luck
  int IDRandom();                                        // both

 private:
  int Draw();
  std::array<PackProfile, kPacks> packsProfile_;
};

}  // namespace game
