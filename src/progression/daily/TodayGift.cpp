/*
 * Dresses one day of the calendar as done, not done or today. Each look ends in `Dress`, which
 * sets frame, background and shadow together, so no part of an earlier look remains.
 */
#include "progression/daily/TodayGift.h"

#include "progression/popups/PopupManager.h"
#include "rtl_text/PersianNumberConverter.h"

namespace game {

void TodayGift::OnShowCardReward(int amount, Item item) {
  // The card must be filled first, because the conversion below rewrites the finished text in
  // place.
  PopupManager::Instance()->FillCard(*cardReward, item, amount);
  std::string& written = cardReward->txt_Amount->text;  // in digits like those of the day
  if (Localization::language == Language::Persian)
    written = PersianNumberConverter::ConvertToPersianNumbers(written);
}

void TodayGift::Done() {
  obj_Done->Switch(true);
  Dress(false, true);
}

void TodayGift::NotDone() {
  obj_Done->Switch(false);
  Dress(false, false);
}

// An unclaimed day gets the frame, a claimed one the shadow; the done mark stays as it was.
void TodayGift::ToDay() { Dress(!isClampedToDay, isClampedToDay); }

void TodayGift::SetTextToday() {
  isClampedToDay = true;
  ToDay();
}

void TodayGift::SetDayText(int dayNumber) {
  constexpr std::string_view kPersianDigits[] = {"۱", "۲", "۳", "۴", "۵", "۶", "۷"};
  // Other days leave the label alone and keep the index within the table: day 7 reads entry 6.
  if (!txt_Day || dayNumber < 1 || dayNumber > std::ssize(kPersianDigits)) return;
  const bool isPersian = Localization::language == Language::Persian;
  txt_Day->text = GetText(Localization0::Day,
                          {isPersian ? Text(kPersianDigits[dayNumber - 1]) : Text(dayNumber)});
}

void TodayGift::Dress(bool isWaiting, bool isShaded) {
  ObjBoder->Switch(isWaiting);
  imgBG->sprite = isWaiting ? sprite_BGToDay : sprite_BGNotToDay;
  obj_Shadow->Switch(isShaded);
}

}  // namespace game
