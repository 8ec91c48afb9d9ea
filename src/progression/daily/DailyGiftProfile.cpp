/*
 * Runs the saved gift calendar. CheckDay comes first: it settles which date to believe, counts a
 * new day and sets giftToday, which stays null when nothing can be claimed. RewardOf turns a line
 * of the gift table into what this player gets, and ClampGift grants that. Marking the day as done
 * is left to the caller.
 */
#include "progression/daily/DailyGiftProfile.h"

#include <algorithm>

#include "core/Calendar.h"
#include "core/MakeArray.h"
#include "core/persistence/ProfileManager.h"
#include "progression/popups/PopupManager.h"
#include "progression/rewards/VipData.h"
#include "progression/rewards/VipManager.h"
#include "weapons/profiles/MeleProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {

using std::chrono::days;

DailyGiftProfile::DailyGiftProfile()
    : Gifts(MakeArray<7>([](int day) { return GiftProfile(day); })),
      gifts_(World::Current().resources.Load<GiftArray>("DailyGift/DailyGift")) {}

void DailyGiftProfile::CheckDay(LocalTime serverTime) {
  LocalTime trueDateTime = LocalNow();
  const auto difference = abs(floor<days>(trueDateTime) - floor<days>(serverTime)).count();
  Log::Info("ngaychenh: ", difference);
  // Whole dates are compared, so a device one day off, as time zones can make it, keeps its own
  // time; from two days on the server's time is used.
  if (difference >= 2) trueDateTime = serverTime;
  if (saveLoginToday_.IsNewDay(trueDateTime)) {
    if (saveLoginToday_.day() != -1)
      lastNotPlayDayTotal = DayOfYear(trueDateTime) - saveLoginToday_.day();
    saveLoginToday_.Set(trueDateTime);
    CountLoginCurrent.setValue(CountLoginCurrent + 1);
    // The pointer becomes a flag: true if some day of the week is still open. It is saved because
    // a later run on the same day skips this block and must still find the gift.
    isGiftDue.setValue(GiftToday());
  }
  giftToday = isGiftDue ? GiftToday() : nullptr;
}

GiftProfile* DailyGiftProfile::GiftToday() {
  // The first open day in order, so a player who stays away for three days goes on where he
  // stopped.
  const auto next = std::ranges::find(Gifts, false, [](auto& gift) { return gift.Done.Data(); });
  return next == Gifts.end() ? nullptr : &*next;
}

// Runs 0, 1, 2, 3, then 1 again.
void DailyGiftProfile::NewWeek() { Week.setValue(Week >= 3 ? 1 : Week + 1); }

CustomData::Gift DailyGiftProfile::GetGift(int day) const {
  // Day 3 of week 2 is row 3 + 2 * 7 = 17. A row past the end, or a table that did not load, gives
  // an empty gift.
  const size_t row = day + Week * Gifts.size();
  return gifts_ && row < gifts_->gifts.size() ? gifts_->gifts[row] : CustomData::Gift();
}

std::optional<DailyGiftProfile::Weapon> DailyGiftProfile::WeaponOf(Item gift) {
  if (gift == Item::Flame_Gun)
    return Weapon{ProfileManager::weaponsSpecial[0]->GetGunBuy(),
                  PopupManager::GetAmountGemIsHad(ItemConvert::GunSpecial, 0)};
  if (gift != Item::Silver_Axe && gift != Item::Sword) return std::nullopt;
  const int melee = gift == Item::Silver_Axe ? 1 : 2;
  return Weapon{ProfileManager::melesProfile[melee]->Unlock,
                PopupManager::GetAmountGemIsHad(ItemConvert::Melee, melee)};
}

InforReward DailyGiftProfile::RewardOf(int day) const {
  InforReward line{GetGift(day).gift, GetGift(day).giftAmount};
  // Swapped before the test for doubling, so that the test sees the gems and not the weapon.
  if (const auto weapon = WeaponOf(line.item); weapon && weapon->isOwned)
    line = {Item::Gem, weapon->gems};
  const bool isDoubled =
      VipManager::Benefits().isX2RewarDailyGift && PopupManager::CheckAmountItem(line.item);
  return isDoubled ? VipManager::Doubled(line) : line;
}

void DailyGiftProfile::ClampGift(int day, bool isDoubleReward) const {
  const InforReward line = RewardOf(day);
  // This doubling comes on top of the one for VIP players that RewardOf has already applied.
  PopupManager::SaveReward(line.item, line.amount * (isDoubleReward ? 2 : 1), "DailyGift");
}

}  // namespace game
