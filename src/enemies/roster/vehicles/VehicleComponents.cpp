/*
 * Enters the vehicle components in the Catalogue with a single call.
 */
#include "enemies/roster/vehicles/VehicleComponents.h"

#include "enemies/LineBloodEnemy.h"
#include "enemies/boxes/AttackBox.h"
#include "enemies/boxes/BoxBoss1_3.h"
#include "enemies/machinery/MachineCues.h"
#include "enemies/roster/projectiles/RocketThuyen.h"
#include "enemies/roster/vehicles/BeSung.h"
#include "enemies/roster/vehicles/BeSung2.h"
#include "enemies/roster/vehicles/EnemyThuyen.h"
#include "enemies/roster/vehicles/EnemyTrack.h"
#include "enemies/roster/vehicles/Tank_1.h"
#include "enemies/roster/vehicles/Tank_2.h"
#include "enemies/roster/vehicles/Tank_3.h"
#include "engine/camera/CameraZone.h"
#include "engine/data/Catalogue.h"
#include "engine/physics/Collider.h"
#include "engine/sound/SoundClip.h"

namespace game {

void AddVehicleComponents() {
  // Tank and WalkingGun are absent because they are abstract: each has a pure virtual method, so
  // no object can be made of them. A new concrete vehicle needs its place in this list and its
  // header above.
  Catalogue::Add<BeSung, BeSung2, MachineCues, EnemyThuyen, EnemyTrack, RocketThuyen, Tank_1,
                 Tank_2, Tank_3>();
}

}  // namespace game
