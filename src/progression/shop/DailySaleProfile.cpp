#include "progression/shop/DailySaleProfile.h"

#include "core/Calendar.h"
#include "core/MakeArray.h"

namespace game {

DailySaleProfile::DailySaleProfile()
    : ID("com.mirodane.kelvastor2.DailySaleProfile.SaveDailySaleProfile", 0),
      packsProfile_(MakeArray<kPacks>([](int pack) {
        return PackProfile(Text("com.mirodane.kelvastor2.DailySaleProfile.UI", pack));
      })) {
  const int today = DayOfYear();
  if (saveDay_ == today) return;
  ID.setValue(Draw());
  saveDay_.setValue(today);
}

int DailySaleProfile::Draw() {
  constexpr int kFirstDrawn = 3;  // the packs before stand in when luck fails
  for (int pack = 0; pack < static_cast<int>(packsProfile_.size()); ++pack)
    packsProfile_[pack].Weight.setValue(pack < kFirstDrawn ? 0 : 500);
  for (int attempt = 0; attempt < 5; ++attempt)
    if (const int pack = DrawPack(packsProfile_); pack >= 0) return pack;
  return RandomUpTo(0, 1);
}

}  // namespace game
