#pragma once

#include <array>

#include "progression/daily/SavedDay.h"
#include "progression/shop/PackProfile.h"

namespace game {

// The starter pack that is on offer for two days of play.
class StarterPackProfile {
 public:
  StarterPackProfile();

 private:
  // New days since the last draw, and the one that was counted last.
  IntProfileData dayCurrent_{"com.mirodane.kelvastor2.StarterPack.UI.StarterPackManager14", 0};
  SavedDay saveDay_{"com.mirodane.kelvastor2.StarterPack.UI.StarterPackManager14.SaveDay"};

 public:
  RangedProfileData ID;  // -1: none

  void Calculator();  // weighs the packs; one whose gun the player has weighs nothing
  void Check();       // takes a pack that weighs nothing off the offer
  int GetID() const { return DrawPack(packsProfile_); }  // -1: no luck
  int DayCurrent() const { return dayCurrent_; }

 private:
  int Draw();
  std::array<PackProfile, 3> packsProfile_;
};

}  // namespace game
