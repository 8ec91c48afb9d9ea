/*
 * Shows a weapon's standing now beside its next one.
 */
#include "menus/growth/UpgradePanel.h"

namespace game {

void UpgradePanel::Fill(const Standing& now, const Standing& next,
                        const std::vector<Ref<CardAttributeWeapon>>& table) {
  now.ShowOn(*card);
  txtLevel->text = now.LevelText();
  txtLevelNext->text = next.LevelText();
  txtPower->text = Text(now.power);
  txtPowerNext->text = Text(next.power);
  for (size_t i = 0; i < attributes.size(); ++i) {
    // Each row is switched off first, so rows beyond the end of the table don't keep an earlier
    // weapon's values.
    attributes[i]->object().Switch(false);
    if (i < table.size()) attributes[i]->ShowUpgradeOf(*table[i]);
  }
}

}  // namespace game
