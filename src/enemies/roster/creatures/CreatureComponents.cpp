/*
 * Registers the creature components with the Catalogue in a single call, which takes their types
 * as template arguments.
 */
#include "enemies/roster/creatures/CreatureComponents.h"

#include "enemies/LineBloodEnemy.h"
#include "enemies/boxes/AttackBox.h"
#include "enemies/roster/creatures/BugBomb.h"
#include "enemies/roster/creatures/ChoSoi.h"
#include "enemies/roster/creatures/ChuotRocket.h"
#include "enemies/roster/creatures/EnemySau.h"
#include "enemies/roster/creatures/NhenNhay.h"
#include "enemies/roster/creatures/NhenNho.h"
#include "enemies/roster/creatures/ZoneChoSoi.h"
#include "engine/camera/CameraZone.h"
#include "engine/data/Catalogue.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/physics/Collider.h"
#include "engine/sound/SoundClip.h"

namespace game {

// A new creature needs its type in this list and its header above. LivingBomb is abstract, as
// ReachMarker is pure, so just its concrete kinds could be listed.
void AddCreatureComponents() {
  Catalogue::Add<BugBomb, ChoSoi, ChuotRocket, EnemySau, NhenNhay, NhenNho, ZoneChoSoi>();
}

}  // namespace game
