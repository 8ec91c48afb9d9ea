#include "bosses/frame/BossCatalogue.h"
#include "bosses/heroic_mech/BodyLine.h"
#include "bosses/heroic_mech/Boss_HeroicMech.h"
#include "bosses/heroic_mech/Laser_HeroicMech.h"
#include "bosses/heroic_mech/LineVector.h"
#include "fx/LaserHandMade.h"

namespace game {

void AddHeroicMechComponents() {
  Catalogue::Add<BodyLine, Boss_HeroicMech, Laser_HeroicMech, LineVector>();
}

}  // namespace game
