/*
 * Remembers which sale packs were bought and keeps one pack on offer for each group. The end of
 * the three days is checked only in the constructor, so a new draw waits until the profile is next
 * built.
 */
#include "progression/shop/InAppProfile.h"

#include <algorithm>
#include <vector>

#include "core/Calendar.h"
#include "core/MakeArray.h"

namespace game {
namespace {

// Minutes, as saved games count them. Years come in single precision, so that the count may jump by
// up to an hour between two of them.
int MinutesNow() {
  using namespace std::chrono;
  // The clock is read once, so that year, day and minute agree even around midnight.
  const LocalTime now = LocalNow();
  const int year = static_cast<int>(year_month_day(floor<days>(now)).year());
  const auto minutes = duration_cast<std::chrono::minutes>(now - floor<days>(now));
  // For 2024 the part for the years is about 1.06 billion, roughly half of what an int holds.
  return static_cast<int>(year * 365.25f * 24 * 60) + DayOfYear(now) * 1440 +
         static_cast<int>(minutes.count());
}

}  // namespace

InAppProfile::InAppProfile()
    : buySalePacks_(MakeArray<kGroups * kPacksPerGroup>(
          [](int pack) { return BoolProfileData(Text("korrin.sale.buy.pack", pack), false); })),
      salePacks_(MakeArray<kGroups>(
          [](int group) { return IntProfileData(Text("korrin.sale.view.pack", group), 0); })) {
  InitDiscountTime();
}

void InAppProfile::InitDiscountTime() {
  constexpr int kThreeDays = 3 * 24 * 60;
  const int now = MinutesNow();
  // The saved time starts at 0, so the first run draws at once; after that the next draw is 4320
  // minutes away.
  if (now < discountTotalTime_) return;
  discountTotalTime_.setValue(now + kThreeDays);
  ResetSalePack();
}

void InAppProfile::ResetSalePack() {
  for (int group = 0; group < kGroups; ++group) salePacks_[group].setValue(DrawSalePack(group));
}

bool InAppProfile::HasPackSale() const {
  return std::ranges::any_of(salePacks_, [](const IntProfileData& pack) { return pack >= 0; });
}

int InAppProfile::DrawSalePack(int group) const {
  std::vector<int> left;
  // Group 1 covers packs 5 to 9; bought ones are left out of the draw.
  for (int pack = group * kPacksPerGroup; pack < (group + 1) * kPacksPerGroup; ++pack)
    if (!GetBuyPack(pack)) left.push_back(pack);
  return left.empty() ? -1 : left[RandomBelow(0, static_cast<int>(left.size()))];
}

}  // namespace game
