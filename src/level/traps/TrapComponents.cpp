/*
 * Adds the component types of the traps and of the jetpack stage to the Catalogue. They are passed
 * as template arguments, so a new type has to be named in one of the calls as well as included
 * above.
 */
#include "level/traps/TrapComponents.h"

#include "engine/data/Catalogue.h"
#include "fx/LaserHandMade.h"
#include "level/jetpack/RocketJetpack.h"
#include "level/jetpack/TrapJetpack.h"
#include "level/jetpack/TrapLaser.h"
#include "level/jetpack/WarningJetpack.h"
#include "level/traps/BatdauDalan.h"
#include "level/traps/BayBomb.h"
#include "level/traps/BayCau.h"
#include "level/traps/BayCauManager.h"
#include "level/traps/BayChong.h"
#include "level/traps/BayDap.h"
#include "level/traps/BayPhunLua.h"
#include "level/traps/BombBay.h"
#include "level/traps/Dalan.h"
#include "level/traps/DalanAttack.h"
#include "level/traps/DalanManager.h"
#include "level/traps/DungDalan.h"
#include "level/traps/JetpackManager.h"
#include "level/traps/LuoiCua.h"
#include "level/traps/Trap1.h"
#include "level/traps/Trap2.h"
#include "level/traps/TrapGround.h"
#include "level/traps/TrapLaserNew.h"
#include "level/traps/TrapLaserRotate.h"
#include "level/traps/TrapManager.h"
#include "level/traps/Traps.h"
#include "level/traps/ULaser.h"

namespace game {

void AddTrapComponents() {
  // These work together: a DalanManager asks TrapManager for a Dalan, and DalanAttack deals its
  // damage.
  Catalogue::Add<BatdauDalan, Dalan, DalanAttack, DalanManager, DungDalan, TrapManager>();
  Catalogue::Add<BayBomb, BayCau, BayCauManager, BayChong, BayDap, BayPhunLua, BombBay, LuoiCua>();
  Catalogue::Add<Trap1, Trap2, TrapGround, TrapLaserNew, TrapLaserRotate, Traps, ULaser>();
  // JetpackManager looks for TrapJetpack and TrapLaser in the scene, and takes its rockets,
  // warnings and further gates from templates.
  Catalogue::Add<JetpackManager, RocketJetpack, TrapJetpack, TrapLaser, WarningJetpack>();
}

}  // namespace game
