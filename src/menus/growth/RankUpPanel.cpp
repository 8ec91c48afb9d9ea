/*
 * Fills the two cards and the two columns of values that compare the present rank with the next.
 * The values are read from the lines of the form's own table.
 */
#include "menus/growth/RankUpPanel.h"

#include "progression/popups/PopupManager.h"

namespace game {

void RankUpPanel::Fill(const Standing& now, const Standing& next,
                       const std::vector<Ref<CardAttributeWeapon>>& table) {
  now.ShowOn(*cardOld);
  next.ShowOn(*cardNew);
  for (size_t i = 0; i < attributesOld.size(); ++i) {
    attributesOld[i]->object().Switch(false);
    attributesNew[i]->object().Switch(false);
    // Spare lines stay hidden: with 6 lines and a table of 4, the last two are off.
    if (i >= table.size()) continue;
    const CardAttributeWeapon& line = *table[i];
    attributesOld[i]->ShowBeforeRankUp(line);
    // The next level's value counts only if the rank-up raises the level too.
    attributesNew[i]->ShowAfterRankUp(line,
                                      next.level > now.level ? line.valueNext : line.valueCurrent);
  }
}

void RankUpPanel::ShowFragments(MoneyUpgrade price) {
  cardOld->objProgressFragment->Switch(price.value > 0);
  cardNew->objProgressFragment->Switch(price.value > 0);
  if (price.value <= 0) return;
  const int owned = PopupManager::Owned(price.item);
  cardOld->ShowFragments(owned, price.value);
  // Owning 30 at a price of 50 shows 0 left, not -20.
  cardNew->ShowFragments(std::max(owned - price.value, 0), price.value);
}

}  // namespace game
