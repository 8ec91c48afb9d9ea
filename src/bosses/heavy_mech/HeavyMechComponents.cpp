/*
 * Registers the Heavy Mech and its weapon component with the boss catalogue.
 */
#include "bosses/frame/BossCatalogue.h"
#include "bosses/frame/Omen.h"
#include "bosses/heavy_mech/Boss5_1.h"
#include "bosses/heavy_mech/SkillBoss5_1.h"

namespace game {

void AddHeavyMechComponents() { Catalogue::Add<Boss5_1, SkillBoss5_1>(); }

}  // namespace game
