/*
 * Shows a VIP level's benefits as one label per text id, with the last line in the highlight
 * colour.
 */
#include "progression/rewards/VipPopupDescript.h"

#include "engine/ui/Label.h"
#include "progression/rewards/VipData.h"
#include "rtl_text/Localization.h"

namespace game {

void VipPopupDescript::Show(const VipLevel& level) {
  const int count = static_cast<int>(level.idDes.size());
  lines->CreateObj(count);
  for (int i = 0; i < count; ++i) {
    Label& label = *lines->listObjs[i]->FindInChildren<Label>();
    // `at` throws when a level lists fewer values than text ids.
    label.text = GetText(level.idDes[i], level.valueDes.at(i));
    label.color = i == count - 1 ? color_yellow : color_normal;
  }
}

}  // namespace game
