/*
 * Registers the UFO, its small saucer and its two trigger components in one catalogue call.
 */
#include "bosses/frame/BossCatalogue.h"
#include "bosses/ufo/Boss5_2.h"
#include "bosses/ufo/MiniBoss5_2.h"
#include "bosses/ufo/SkillHut_Boss5_2.h"
#include "bosses/ufo/SkillSet_Boss5_2.h"

namespace game {

void AddUfoComponents() {
  Catalogue::Add<Boss5_2, MiniBoss5_2, SkillHut_Boss5_2, SkillSet_Boss5_2>();
}

}  // namespace game
