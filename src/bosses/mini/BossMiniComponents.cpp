/*
 * Registers the mini boss and its bullet with the catalogue.
 */
#include "bosses/frame/BossCatalogue.h"
#include "bosses/mini/BossMini.h"
#include "bosses/mini/BulletBossMini.h"

namespace game {

void AddBossMiniComponents() { Catalogue::Add<BossMini, BulletBossMini>(); }

}  // namespace game
