/*
 * Registers the price button, the group of buttons and the two growth panels with the catalogue.
 */
#include "menus/growth/GrowthComponents.h"

#include "engine/data/Catalogue.h"
#include "menus/growth/GrowthButtons.h"
#include "menus/growth/RankUpPanel.h"
#include "menus/growth/UpgradePanel.h"

namespace game {

void AddGrowthComponents() {
  Catalogue::Add<GrowthButtons, PriceButton, RankUpPanel, UpgradePanel>();
}

}  // namespace game
