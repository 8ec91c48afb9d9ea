/*
 * Registers the concrete structure components with the Catalogue in one call; the abstract
 * Structure is left out, since it cannot be instantiated, and a new kind has to be added to this
 * list.
 */
#include "enemies/roster/structures/StructureComponents.h"

#include "enemies/LineBloodEnemy.h"
#include "enemies/roster/structures/Gate.h"
#include "enemies/roster/structures/MaybayMap.h"
#include "enemies/roster/structures/Phao.h"
#include "enemies/roster/structures/SungTreoTuong.h"
#include "engine/camera/CameraZone.h"
#include "engine/data/Catalogue.h"
#include "engine/physics/Collider.h"
#include "engine/skeleton/Skeleton.h"
#include "level/gates/GateCampaign.h"

namespace game {

void AddStructureComponents() { Catalogue::Add<Gate, MaybayMap, Phao, SungTreoTuong>(); }

}  // namespace game
