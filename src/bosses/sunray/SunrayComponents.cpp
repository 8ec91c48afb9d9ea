/*
 * Adds the components of both Sun Rays, with their sparks, light, fire and bombs, to the catalogue
 * in one call.
 */
#include "bosses/frame/BossCatalogue.h"
#include "bosses/sunray/BombBoss4_1.h"
#include "bosses/sunray/Boss4_1.h"
#include "bosses/sunray/Boss_MiniSunray.h"
#include "bosses/sunray/Boss_Sunray.h"
#include "bosses/sunray/Boss_Sunray_FX.h"
#include "bosses/sunray/BulletBoss4_1.h"

namespace game {

void AddSunrayComponents() {
  Catalogue::Add<BombBoss4_1, Boss4_1, Boss_MiniSunray, Boss_Sunray, Boss_Sunray_FX,
                 BulletBoss4_1>();
}

}  // namespace game
