/*
 * Registers the boss selection form with the catalogue, through one call that needs no other
 * header.
 */
#include "menus/boss_mode/BossModeComponents.h"

#include "engine/data/Catalogue.h"
#include "engine/ui/ScrollView.h"
#include "menus/boss_mode/FormBossMode.h"
#include "menus/cards/CardDifficultMode.h"

namespace game {

void AddBossModeComponents() { Catalogue::Add<FormBossMode>(); }

}  // namespace game
