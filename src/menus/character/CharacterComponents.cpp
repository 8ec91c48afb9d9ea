/*
 * Registers the soldiers' form and the menu figures with the Catalogue. CardChar is not added
 * here, as AddCardComponents does that; its header is included because the form's header merely
 * declares the class.
 */
#include "menus/character/CharacterComponents.h"

#include "engine/data/Catalogue.h"
#include "menus/cards/CardChar.h"
#include "menus/character/FormUpgradeCharacter1.h"
#include "menus/character/NV_UI.h"
#include "menus/effects/EffectUpgrade.h"
#include "menus/growth/GrowthButtons.h"
#include "menus/growth/RankUpPanel.h"
#include "menus/growth/UpgradePanel.h"
#include "menus/unused/InforOptionCharactor.h"

namespace game {

void AddCharacterComponents() {
  Catalogue::Add<FormUpgradeCharacter1, InforOptionCharactor, NV_UI>();
}

}  // namespace game
