/*
 * Hands the six component classes of the T. rex fight to the catalogue in one call; the hand and
 * the omen are included here, but are not in its list.
 */
#include "bosses/frame/BossCatalogue.h"
#include "bosses/frame/Omen.h"
#include "bosses/parts/HandBoss1_6.h"
#include "bosses/t_rex/Boss1_3_New.h"
#include "bosses/t_rex/BulletLuu.h"
#include "bosses/t_rex/DinoFlame.h"
#include "bosses/t_rex/LaserBoss1_3.h"
#include "bosses/t_rex/MiniLaserBoss1_3.h"
#include "bosses/t_rex/RocketBoss1_3.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/draw/SpriteRenderer.h"
#include "fx/LaserHandMade.h"

namespace game {

void AddTRexComponents() {
  Catalogue::Add<Boss1_3_New, BulletLuu, DinoFlame, LaserBoss1_3, MiniLaserBoss1_3,
                 RocketBoss1_3>();
}

}  // namespace game
