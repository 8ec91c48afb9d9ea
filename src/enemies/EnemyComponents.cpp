/*
 * Adds component types of enemies to the Catalogue. Aircraft, structures and vehicles come in
 * through functions of their own, while shared parts and projectiles are named here by type.
 */
#include "enemies/EnemyComponents.h"

#include "enemies/EnemyManager.h"
#include "enemies/LineBloodEnemy.h"
#include "enemies/MapSkin.h"
#include "enemies/SpriteVisible.h"
#include "enemies/roster/aircraft/AircraftComponents.h"
#include "enemies/roster/infantry/DayDu.h"
#include "enemies/roster/projectiles/Bomb.h"
#include "enemies/roster/projectiles/BombV2.h"
#include "enemies/roster/projectiles/BombV2_Toxic.h"
#include "enemies/roster/projectiles/Drone.h"
#include "enemies/roster/projectiles/RocketBossType1.h"
#include "enemies/roster/projectiles/RocketEnemy.h"
#include "enemies/roster/structures/StructureComponents.h"
#include "enemies/roster/vehicles/VehicleComponents.h"
#include "enemies/waves/AutoSpawnEnemies.h"
#include "engine/data/Catalogue.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/FrameAnimator.h"
#include "engine/physics/Collider.h"
#include "engine/sound/SoundClip.h"

namespace game {

void AddEnemyComponents() {
  AddAircraftComponents();
  AddStructureComponents();
  AddVehicleComponents();
  // The types are template arguments, so a new one needs its header included above as well as its
  // name in a list.
  Catalogue::Add<EnemyManager, LineBloodEnemy, MapSkin, SpriteVisible>();
  // Projectiles, and with them DayDu from the infantry, which has no function of its own here.
  Catalogue::Add<Bomb, BombV2, BombV2_Toxic, DayDu, Drone, RocketBossType1, RocketEnemy>();
}

}  // namespace game
