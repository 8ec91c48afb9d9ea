/*
 * Registers the devil, his imp and their bullet with the catalogue in one call.
 */
#include "bosses/devil/Boss_MaraDevil.h"
#include "bosses/devil/Boss_Mini_MaraDevil.h"
#include "bosses/devil/StraightBullet.h"
#include "bosses/frame/BossCatalogue.h"

namespace game {

void AddDevilComponents() { Catalogue::Add<Boss_MaraDevil, Boss_Mini_MaraDevil, StraightBullet>(); }

}  // namespace game
