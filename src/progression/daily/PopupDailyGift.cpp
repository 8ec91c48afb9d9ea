/*
 * Shows the seven cards of the gift calendar and claims the gift that waits. The state lies in the
 * shared DailyGiftProfile, whose CheckDay must have set giftToday before; the cards and buttons
 * are only drawn from it. Claiming runs through RewardSuccess, which collects the rewards, and
 * OnClick, which marks the day and grants its gift. After a short wait the congratulation appears,
 * and closing it closes the popup.
 */
#include "progression/daily/PopupDailyGift.h"

#include <algorithm>

#include "core/Calendar.h"
#include "core/persistence/ProfileManager.h"
#include "menus/tutorial/TutorialUIManager.h"
#include "progression/daily/DailyGiftProfile.h"
#include "progression/daily/TodayGift.h"
#include "progression/popups/PopupManager.h"
#include "progression/popups/PopupParts.h"
#include "progression/rewards/VipData.h"
#include "progression/rewards/VipManager.h"
#include "progression/shop/InAppProfile.h"

namespace game {
namespace {

constexpr float kMarkTime = 0.5f;  // s that the claimed day is seen before its reward

DailyGiftProfile& Days() { return *ProfileManager::dailyGiftProfile; }
bool IsGiftWaiting() { return Days().giftToday && !Days().giftToday->Done; }
// Midnight of the day, so that saved claim dates can be compared for equality.
LocalTime Today() { return std::chrono::floor<std::chrono::days>(LocalNow()); }

}  // namespace

void PopupDailyGift::AtCreation() {
  ClearAndNewStart();
  for (int day = 0; day < std::ssize(Gifts); ++day) Gifts[day]->SetDayText(day + 1);
  if (!IsGiftWaiting() || !TutorialUIManager::IsRunning(TutorialUIManager::None)) return;
  ProfileManager::inAppProfile->FirstTime.setValue(true);
  isReadyShowDailySale = true;
}

bool PopupDailyGift::IsDoneAll() {
  return std::ranges::all_of(Days().Gifts,
                             [](const GiftProfile& gift) { return gift.Done.Data(); });
}

void PopupDailyGift::ClearAndNewStart() {
  // A week whose last gift was claimed today stays on view, all done, until the date changes.
  if (!IsDoneAll() || Days().Gifts.back().dateTime.Data() == Today()) return;
  Days().NewWeek();
  for (GiftProfile& gift : Days().Gifts) {
    gift.dateTime.setValue(GiftProfile::kNever);
    gift.Done.setValue(false);
  }
}

void PopupDailyGift::Show() {
  WidePopup::Show();
  DelayShow();
  ShowButtons();
  for (int day = 0; day < std::ssize(Gifts); ++day) {
    const auto [item, amount] = Days().GetGift(day);
    const auto weapon = DailyGiftProfile::WeaponOf(item);
    // While the seventh gift is open, a weapon that the player owns shows as gems. After it is
    // claimed the test turns round, so that a weapon he now owns still shows as itself.
    const bool showsGems = weapon && weapon->isOwned != Days().Gifts.back().Done.Data();
    Gifts[day]->OnShowCardReward(showsGems ? weapon->gems : amount, showsGems ? Item::Gem : item);
  }
}

void PopupDailyGift::DelayShow() {
  for (const GiftProfile& gift : Days().Gifts) {
    TodayGift& card = *Gifts.at(gift.day);
    if (gift.Done) {
      card.Done();
    } else {
      card.NotDone();
    }
    card.isClampedToDay = false;
    if (gift.dateTime.Data() == Today()) card.SetTextToday();
  }
  // Comes after the loop, which has just drawn this card as not done.
  if (IsGiftWaiting()) Gifts[Days().giftToday->day]->ToDay();
}

void PopupDailyGift::ShowButtons() {
  objButtonClaim->Switch(IsGiftWaiting());
  objBtnClose->Switch(!IsGiftWaiting());
  objText->Switch(!IsGiftWaiting());
}

void PopupDailyGift::OnClose() {
  // While a gift waits, closing claims it instead. The claim clears giftToday, so the next call,
  // from the congratulation, really closes.
  if (isActive && IsGiftWaiting()) return ShowGiftToday();
  WidePopup::OnClose();
}

void PopupDailyGift::ShowGiftToday() {
  PopupManager::Click();
  RewardSuccess(false);
}

void PopupDailyGift::RewardSuccess(bool isDoubleReward) {
  if (!IsGiftWaiting()) return;
  const VipReward& vip = VipManager::Benefits();
  std::vector<InforReward> lines = LinesOf(vip.items, vip.amounts, VipManager::LevelCurrent() - 1);
  GrantAll(lines, Text(object().name, "Reward_Daily_Vip"));
  // Must be read before OnClick, which clears giftToday. Granting a weapon would also make
  // RewardOf answer with gems for it.
  lines.insert(lines.begin(), Days().RewardOf(Days().giftToday->day));
  OnClick(isDoubleReward);
  // One line that passes the test is enough for the offer to double.
  const bool offersDouble = std::ranges::any_of(
      lines, [](const InforReward& line) { return PopupManager::CheckAmountItem(line.item); });
  // The lines are copied into the callback because it runs after this method has returned.
  After(kMarkTime, [this, lines, offersDouble] {
    PopupManager::Instance()->ShowCongratulation(lines, offersDouble, [this] { OnClose(); });
  });
}

void PopupDailyGift::OnClick(bool isDoubleReward) {
  // Takes the gift and clears the pointer in one step, so a second tap during the wait finds
  // nothing to claim and RewardSuccess returns at once.
  GiftProfile& gift = *std::exchange(Days().giftToday, nullptr);
  // Saved as well, or a later run today would look for a gift again and offer the next day's.
  Days().isGiftDue.setValue(false);
  gift.Done.setValue(true);
  gift.dateTime.setValue(Today());
  Days().ClampGift(gift.day, isDoubleReward);
  RefreshTopBar();
  // Drawn again only now, since the cards and buttons read the flags and the date set above.
  DelayShow();
  ShowButtons();
}

}  // namespace game
