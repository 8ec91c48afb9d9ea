/*
 * Puts the flying enemies and two kinds of projectile into the Catalogue with a single call. The
 * call takes types and no objects, so a further kind is added by including its header here and
 * naming it in the list.
 */
#include "enemies/roster/aircraft/AircraftComponents.h"

#include "enemies/LineBloodEnemy.h"
#include "enemies/boxes/AttackBox.h"
#include "enemies/roster/aircraft/Bee3.h"
#include "enemies/roster/aircraft/Bomber.h"
#include "enemies/roster/aircraft/EnemyHelicopter.h"
#include "enemies/roster/aircraft/HelicopterAttack.h"
#include "enemies/roster/aircraft/SpaceShip.h"
#include "enemies/roster/aircraft/UAV.h"
#include "enemies/roster/aircraft/VeTinh.h"
#include "enemies/roster/projectiles/BombAirplane.h"
#include "enemies/roster/projectiles/BombCicle1.h"
#include "engine/data/Catalogue.h"
#include "engine/motion/FrameAnimator.h"
#include "engine/physics/Collider.h"
#include "engine/sound/SoundClip.h"
#include "fx/LaserHandMade.h"

namespace game {

void AddAircraftComponents() {
  Catalogue::Add<Bee3, BombAirplane, BombCicle1, Bomber, EnemyHelicopter, HelicopterAttack,
                 SpaceShip, UAV, VeTinh>();
}

}  // namespace game
