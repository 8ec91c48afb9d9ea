#pragma once

#include <array>
#include <optional>

#include "core/data/GiftArray.h"
#include "core/persistence/RangedProfileData.h"
#include "progression/daily/GiftProfile.h"
#include "progression/daily/SavedDay.h"
#include "progression/rewards/InforReward.h"

namespace game {

// The gift calendar: seven days, each with a gift, then the next week of the table. Missed days
// are not lost.
class DailyGiftProfile {
 public:
  DailyGiftProfile();

  // Counts a new day and finds its gift. A device clock that is days off the server's is not
  // believed.
  void CheckDay(LocalTime serverTime);
  GiftProfile* giftToday = nullptr;  // what can be claimed in this run
  // Until it is claimed, also by a later run of that day. The day after the seventh gift has none.
  BoolProfileData isGiftDue{"com.zandor.quillet.DailyGiftProfile.isGiftDue", false};
  int lastNotPlayDayTotal = 0;  // days since the one before

  IntProfileData CountLoginCurrent{"com.zandor.quillet.DailyGiftProfile.countLoginProfile", 0};

 private:
  SavedDay saveLoginToday_{"com.zandor.quillet.DailyGiftProfile.saveLoginToday"};

 public:
  std::array<GiftProfile, 7> Gifts;
  RangedProfileData Week{"com.zandor.quillet.dailygift.week", 0, 0, 3};

  GiftProfile* GiftToday();  // the next one
  void NewWeek();            // the first week of the table is never used again
  CustomData::Gift GetGift(int day) const;
  InforReward RewardOf(int day) const;  // for this player: a weapon that he has becomes gems
  void ClampGift(int day, bool isDoubleReward) const;  // grants it

  struct Weapon {
    bool isOwned;
    int gems;  // in its place
  };
  static std::optional<Weapon> WeaponOf(Item gift);

 private:
  Asset<GiftArray> gifts_;
};

}  // namespace game
