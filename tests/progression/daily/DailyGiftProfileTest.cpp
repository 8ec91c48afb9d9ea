#include "progression/daily/DailyGiftProfile.h"

#include "core/Calendar.h"
#include "tests/core/persistence/SavedGameTest.h"

namespace game {
namespace {

using namespace std::chrono;

class DailyGiftTest : public SavedGameTest {
 protected:
  // The day of the gift that is offered when the game starts at noon; -1: none.
  int OfferOn(local_days date) {
    clock->now = sys_days(date.time_since_epoch()) + 12h;
    StartAgain();
    DailyGiftProfile& gifts = *ProfileManager::dailyGiftProfile;
    gifts.CheckDay(LocalNow());
    return gifts.giftToday ? gifts.giftToday->day : -1;
  }
  void Claim(local_days date) {
    GiftProfile& gift = *ProfileManager::dailyGiftProfile->giftToday;
    gift.Done.setValue(true);
    gift.dateTime.setValue(date);
    ProfileManager::dailyGiftProfile->isGiftDue.setValue(false);
  }

  const std::shared_ptr<SteppedClock> clock =
      std::dynamic_pointer_cast<SteppedClock>(world.services.clock);
};

TEST_F(DailyGiftTest, OffersTheNextGiftOnceADay) {
  constexpr local_days kFirst(2026y / 12 / 30);
  EXPECT_EQ(OfferOn(kFirst), 0);
  Claim(kFirst);
  EXPECT_EQ(OfferOn(kFirst), -1);
  EXPECT_EQ(OfferOn(kFirst + days(1)), 1);
  EXPECT_EQ(ProfileManager::dailyGiftProfile->lastNotPlayDayTotal, 1);
  EXPECT_EQ(OfferOn(kFirst + days(1)), 1) << "the game had ended before it was claimed";
  EXPECT_EQ(OfferOn(kFirst + days(2)), 1);  // the new year, and yesterday's was not claimed
  EXPECT_EQ(OfferOn(kFirst + days(6)), 1);
  EXPECT_EQ(ProfileManager::dailyGiftProfile->lastNotPlayDayTotal, 4);
  EXPECT_EQ(ProfileManager::dailyGiftProfile->CountLoginCurrent, 4);
}

TEST_F(DailyGiftTest, EachDayPaysOnceHoweverTheClockGoes) {
  constexpr local_days kToday(2026y / 12 / 20);
  constexpr std::pair<int, int> kStarts[] = {{0, 0},  {31, 1}, {0, -1}, {1, 2}, {31, -1}, {30, 3},
                                             {0, -1}, {32, 4}, {1, -1}, {2, 5}, {400, 6}};
  for (const auto& [day, gift] : kStarts) {
    SCOPED_TRACE(day);
    EXPECT_EQ(OfferOn(kToday + days(day)), gift);
    if (gift != -1) Claim(kToday + days(day));
  }
}

TEST_F(DailyGiftTest, AYearIsNoDay) {
  constexpr local_days kFirst(2026y / 5 / 30);
  EXPECT_EQ(OfferOn(kFirst), 0);
  Claim(kFirst);
  for (const int later : {360, 365}) EXPECT_EQ(OfferOn(kFirst + days(later)), 1) << later;
}

TEST_F(DailyGiftTest, AGiftClaimedAfterMidnightIsThatOfTheDayBefore) {
  constexpr local_days kFirst(2026y / 5 / 30);
  EXPECT_EQ(OfferOn(kFirst), 0);
  Claim(kFirst + days(1));
  EXPECT_EQ(OfferOn(kFirst + days(1)), 1);
}

TEST_F(DailyGiftTest, BelievesTheServerWhenTheDeviceIsDaysOff) {
  DailyGiftProfile& gifts = *ProfileManager::dailyGiftProfile;
  gifts.CheckDay(LocalNow() + days(1));
  EXPECT_EQ(Stored("com.zandor.quillet.DailyGiftProfile.saveLoginToday"), "1");
  gifts.CheckDay(LocalNow() + days(2));
  EXPECT_EQ(Stored("com.zandor.quillet.DailyGiftProfile.saveLoginToday"), "3");
}

TEST_F(DailyGiftTest, WeeksAfterTheFirstTakeTurns) {
  DailyGiftProfile& gifts = *ProfileManager::dailyGiftProfile;
  std::vector<int> weeks;
  for (int i = 0; i < 5; ++i, gifts.NewWeek()) weeks.push_back(gifts.Week);
  EXPECT_EQ(weeks, (std::vector{0, 1, 2, 3, 1}));
  EXPECT_EQ(gifts.GetGift(6).giftAmount, 0);  // a table that is too short
}

}  // namespace
}  // namespace game
