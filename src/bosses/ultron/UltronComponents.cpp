/*
 * Registers this boss and its stone with the component catalogue.
 */
#include "bosses/frame/BossCatalogue.h"
#include "bosses/ultron/Boss_Ultron.h"
#include "bosses/ultron/SkyStone.h"

namespace game {

void AddUltronComponents() { Catalogue::Add<Boss_Ultron, SkyStone>(); }

}  // namespace game
