#pragma once

#include <array>
#include <span>

#include "core/data/SpinData.h"
#include "core/persistence/RangedProfileData.h"
#include "core/persistence/TallyProfileData.h"
#include "progression/rewards/Item.h"

namespace game {

// The lucky spin: the player's tickets, the free spin and what the wheel holds today.
class SpinProfile {
 public:
  SpinProfile();

  bool Free() const { return freeSpin_; }
  void SetFree(bool isFree);  // the wait for the next one starts anew
  void ResetWaitTime();
  void ShortenWait(int minutes);  // a longer cut than the wait itself changes nothing

 private:
  BoolProfileData freeSpin_{"com.korrin.zandor.quillet.freespin", false};

 public:
  TallyProfileData WaitTime;                                     // s
  IntProfileData TotalSpin{"com.zandor.quillet.spin.total", 0};  // tickets

  // The ten slots of the wheel. Four of them hold something else every day.
  void OnRandomID();
  static std::span<const Item> ChoicesFor(int slot);  // none for the other six
  Item GetSpinGift(int slot) const;
  int GetSpinAmount(int slot) const { return Slot(slot).amount; }
  float GetSpinRate(int slot) const { return Slot(slot).rate; }
  int GetIdPageSpin() const { return idGiftPageSpin_; }
  void ClampSpinGift(int slot) const;  // grants it

 private:
  SpinGift Slot(int slot) const;

  IntProfileData idGiftPageSpin_{"com.zandor.quillet.spin.page.id", 0};
  std::array<RangedProfileData, 4> dailyItems_;
  Asset<SpinData> spinData_;
};

}  // namespace game
