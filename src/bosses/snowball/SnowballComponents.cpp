/*
 * Registers the yeti, its rolling hitbox and its snowball with the catalogue of bosses.
 */
#include "bosses/frame/BossCatalogue.h"
#include "bosses/snowball/Boss14.h"
#include "bosses/snowball/RollingBoss14.h"
#include "bosses/snowball/SnowballBoss14.h"

namespace game {

void AddSnowballComponents() { Catalogue::Add<Boss14, RollingBoss14, SnowballBoss14>(); }

}  // namespace game
