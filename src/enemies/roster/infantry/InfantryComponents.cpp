/*
 * Adds the component types of the infantry roster to the Catalogue, in one call that takes them as
 * template arguments.
 */
#include "enemies/roster/infantry/InfantryComponents.h"

#include "enemies/ClipSounds.h"
#include "enemies/LineBloodEnemy.h"
#include "enemies/roster/infantry/Enemy33.h"
#include "enemies/roster/infantry/Enemy35.h"
#include "enemies/roster/infantry/EnemyAkm.h"
#include "enemies/roster/infantry/EnemyDrone.h"
#include "enemies/roster/infantry/EnemyFire.h"
#include "enemies/roster/infantry/EnemyGrenade.h"
#include "enemies/roster/infantry/EnemyKnife.h"
#include "enemies/roster/infantry/EnemyMiniGun.h"
#include "enemies/roster/infantry/EnemyMiniGun2.h"
#include "enemies/roster/infantry/EnemyPistol.h"
#include "enemies/roster/infantry/EnemyRiu.h"
#include "enemies/roster/infantry/EnemyRocket.h"
#include "enemies/roster/infantry/EnemySniper.h"
#include "enemies/roster/infantry/EnemySungCoi.h"
#include "enemies/roster/infantry/Enemy_FlyMan.h"
#include "enemies/roster/infantry/FlameEnemyFire.h"
#include "enemies/roster/infantry/ZombieKnife.h"
#include "enemies/roster/infantry/ZombieRobot.h"
#include "engine/data/Catalogue.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/physics/Collider.h"
#include "engine/sound/SoundClip.h"

namespace game {

void AddInfantryComponents() {
  // The list is fixed at compile time: including a new soldier's header does nothing here until
  // its class is named too. The headers above define the classes, but FlameEnemyFire.h merely
  // forward-declares ParticleSystem, the type of a field it describes, and the engine header
  // supplies the full type.
  Catalogue::Add<ClipSounds, Enemy33, Enemy35, EnemyAkm, EnemyDrone, EnemyFire, EnemyGrenade,
                 EnemyKnife, EnemyMiniGun, EnemyMiniGun2, EnemyPistol, EnemyRiu, EnemyRocket,
                 EnemySniper, EnemySungCoi, Enemy_FlyMan, FlameEnemyFire, ZombieKnife,
                 ZombieRobot>();
}

}  // namespace game
