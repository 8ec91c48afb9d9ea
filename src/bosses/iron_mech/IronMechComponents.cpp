/*
 * Registers the boss, its bullet and its laser with the catalogue, all in one call.
 */
#include "bosses/frame/BossCatalogue.h"
#include "bosses/iron_mech/Boss1_6.h"
#include "bosses/iron_mech/BulletBoss1_6.h"
#include "bosses/iron_mech/LaserBoss1_6.h"
#include "bosses/parts/HandBoss1_6.h"
#include "fx/LaserHandMade.h"

namespace game {

void AddIronMechComponents() { Catalogue::Add<Boss1_6, BulletBoss1_6, LaserBoss1_6>(); }

}  // namespace game
