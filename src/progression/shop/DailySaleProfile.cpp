/*
 * Picks the pack of the day when the profile is constructed on a new day, and saves it so that
 * later starts that day keep it.
 */
#include "progression/shop/DailySaleProfile.h"

#include "core/Calendar.h"
#include "core/MakeArray.h"

namespace game {

DailySaleProfile::DailySaleProfile()
    : ID("com.mirodane.kelvastor2.DailySaleProfile.SaveDailySaleProfile", 0, -1, kPacks - 1),
      packsProfile_(MakeArray<kPacks>([](int pack) {
        return PackProfile(Text("com.mirodane.kelvastor2.DailySaleProfile.UI", pack));
      })) {
  if (!saveDay_.IsNewDay()) return;
  ID.setValue(Draw());
  saveDay_.Set();
}

void DailySaleProfile::Calculator() {
  constexpr int kFirstDrawn = 3;  // the packs before stand in when luck fails
  // DrawPack skips weight 0, so packs 0 to 2 cannot win; the other ten get a chance of 500 / 5000
  // each.
  for (int pack = 0; pack < static_cast<int>(packsProfile_.size()); ++pack)
    packsProfile_[pack].Weight.setValue(pack < kFirstDrawn ? 0 : 500);
}

int DailySaleProfile::IDRandom() {
  Calculator();
  return GetID();
}

int DailySaleProfile::Draw() {
  // One draw fails with 0.9^10, about 35%, so all five fail about once in 200 days.
  for (int attempt = 0; attempt < 5; ++attempt)
    if (const int pack = IDRandom(); pack >= 0) return pack;
  return RandomUpTo(0, 1);
}

}  // namespace game
