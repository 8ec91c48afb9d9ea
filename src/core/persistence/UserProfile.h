#pragma once

#include <array>
#include <functional>

#include "core/persistence/RangedProfileData.h"

namespace game {

// What the player owns and has done.
class UserProfile {
 public:
  UserProfile();

  int Coin() const { return std::max(coin_.Data(), 0); }  // gold
  void SetCoin(int coin);
  // Achievements count what was earned.
  std::function<void(int increase)> coinEarned;

  int GetTotalGacha(int id) const;  // crates of a kind, 0 to 2
  void SetGachaValue(int id, int delta);
  void ResetCoin();

 private:
  std::array<RangedProfileData, 3> gacha_;

 public:
  BoolProfileData gachaFreeProfile{"com.zandor.quillet.gacha.id_0.free", false};  // for today

 private:
  IntProfileData coin_{"korrin.user.profile.coind", 0};

 public:
  RangedProfileData Ms{"korrin.user.profile.ms", 0, 0};  // gems
  FloatProfileData CoinBonus{"korrin.user.profile.CoinBonus", 1};
  IntProfileData TotalGame{"com.mirodane.kelvastor2.userprofile.TotalGameProfile", 0};
  IntProfileData GameWon{"com.mirodane.kelvastor2.userprofile.GameWonProfile", 0};
  IntProfileData TotalCompletedDailyQuest{
      "com.mirodane.kelvastor2.userprofile.TotalCompeletedDailyQuestProfile", 0};
  IntProfileData TotalEnemyKilled{"com.mirodane.kelvastor2.userprofile.TotalEnemyKilled", 0};
};

}  // namespace game
