/*
 * Registers the scorpion's component type with the catalogue of bosses.
 */
#include "bosses/frame/BossCatalogue.h"
#include "bosses/scorpion/Boss_Mechanical_Scorpion.h"

namespace game {

void AddScorpionComponents() { Catalogue::Add<Boss_Mechanical_Scorpion>(); }

}  // namespace game
