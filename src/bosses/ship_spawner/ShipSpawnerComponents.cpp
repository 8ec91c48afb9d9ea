/*
 * Registers the submarine boss with the catalogue of bosses.
 */
#include "bosses/frame/BossCatalogue.h"
#include "bosses/ship_spawner/Boss3_2.h"

namespace game {

void AddShipSpawnerComponents() { Catalogue::Add<Boss3_2>(); }

}  // namespace game
