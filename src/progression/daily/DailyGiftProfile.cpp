#include "progression/daily/DailyGiftProfile.h"

#include "core/Calendar.h"
#include "core/MakeArray.h"

namespace game {

DailyGiftProfile::DailyGiftProfile()
    : Gifts(MakeArray<7>([](int day) { return GiftProfile(day); })),
      gifts_(World::Current().resources.Load<GiftArray>("DailyGift/DailyGift")) {}

void DailyGiftProfile::CheckDay(LocalTime serverTime) {
  trueDateTime_ = LocalNow();
  int today = DayOfYear(trueDateTime_);
  const int difference = std::abs(today - DayOfYear(serverTime));
  Log::Info("ngaychenh: ", difference);
  if (difference >= 2) {
    trueDateTime_ = serverTime;
    today = DayOfYear(serverTime);
  }
  if (today == saveLoginToday_) return;
  if (saveLoginToday_ != -1) lastNotPlayDayTotal = today - saveLoginToday_;
  saveLoginToday_.setValue(today);
  CountLoginCurrent.setValue(CountLoginCurrent + 1);
  giftToday = GiftToday();
}

GiftProfile* DailyGiftProfile::GiftToday() {
  if (!Gifts[0].Done && Gifts[0].dateTime.Data() == GiftProfile::kNever) return &Gifts[0];
  for (size_t day = 1; day < Gifts.size(); ++day)
    if (!Gifts[day].Done)
      return trueDateTime_ > Gifts[day - 1].dateTime.Data() ? &Gifts[day] : nullptr;
  return nullptr;
}

void DailyGiftProfile::NewWeek() { Week.setValue(Week >= 3 ? 1 : Week + 1); }

GiftArray::Gift DailyGiftProfile::GetGift(int day) const {
  const size_t row = day + Week * Gifts.size();
  return gifts_ && row < gifts_->gifts.size() ? gifts_->gifts[row] : GiftArray::Gift();
}

}  // namespace game
