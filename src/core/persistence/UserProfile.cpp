/*
 * Changes the player's saved coins, gems and crates, ignoring crate ids outside the array.
 */
#include "core/persistence/UserProfile.h"

#include "core/MakeArray.h"
#include "core/SaturatedSum.h"

namespace game {

UserProfile::UserProfile()
    : gacha_(MakeArray<3>([](int id) {
        return RangedProfileData(Text("tessaly.zandor.quillet.gacha.id_", id), 0, 0);
      })) {}

void UserProfile::SetCoin(int coin) {
  // Only a rise is reported, and before it is stored: going from 100 to 130 reports 30 while
  // Coin() still gives 100.
  if (coin > coin_ && coinEarned) coinEarned(coin - coin_);
  coin_.setValue(coin);
}

int UserProfile::GetTotalGacha(int id) const {
  return id >= 0 && id < static_cast<int>(gacha_.size()) ? gacha_[id].Data() : 0;
}

void UserProfile::SetGachaValue(int id, int delta) {
  if (id >= 0 && id < static_cast<int>(gacha_.size()))
    gacha_[id].setValue(SaturatedSum(gacha_[id], delta));
}

void UserProfile::ResetCoin() {
  Ms.setValue(0);
  SetCoin(0);
}

}  // namespace game
