/*
 * Registers this boss with the component catalogue.
 */
#include "bosses/frame/BossCatalogue.h"
#include "bosses/war_bunker/Boss_WarBunker.h"
#include "fx/LaserHandMade.h"

namespace game {

void AddWarBunkerComponents() { Catalogue::Add<Boss_WarBunker>(); }

}  // namespace game
