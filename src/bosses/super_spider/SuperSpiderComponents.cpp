/*
 * Registers the super spider, its tail tip and its fire in the catalogue of boss components.
 */
#include "bosses/frame/BossCatalogue.h"
#include "bosses/super_spider/Boss_SuperSpider.h"
#include "bosses/super_spider/SkillDuoiBoss15.h"
#include "bosses/super_spider/SkillLuaBoss15.h"
#include "fx/LaserHandMade.h"

namespace game {

void AddSuperSpiderComponents() {
  Catalogue::Add<Boss_SuperSpider, SkillDuoiBoss15, SkillLuaBoss15>();
}

}  // namespace game
