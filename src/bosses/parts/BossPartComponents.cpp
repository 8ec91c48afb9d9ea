/*
 * Adds the projectiles and the hurting limb that bosses use to the catalogue, in one call.
 */
#include "bosses/frame/BossCatalogue.h"
#include "bosses/parts/BongDinh.h"
#include "bosses/parts/BulletBi.h"
#include "bosses/parts/BulletBoss1_3.h"
#include "bosses/parts/HandBoss1_6.h"

namespace game {

void AddBossPartComponents() { Catalogue::Add<BongDinh, BulletBi, BulletBoss1_3, HandBoss1_6>(); }

}  // namespace game
