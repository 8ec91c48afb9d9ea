/*
 * Adds the Schneider boss to the catalogue of components.
 */
#include "bosses/frame/BossCatalogue.h"
#include "bosses/schneider/Boss_Schneider_G25.h"
#include "fx/LaserHandMade.h"

namespace game {

void AddSchneiderComponents() { Catalogue::Add<Boss_Schneider_G25>(); }

}  // namespace game
