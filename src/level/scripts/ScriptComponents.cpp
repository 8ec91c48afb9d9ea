/*
 * Adds the level's scripted component types to the Catalogue in one call, grouped into camera,
 * gates, scripts and lifts. It works on types alone, given as template arguments, and keeps no
 * state of its own.
 */
#include "level/scripts/ScriptComponents.h"

#include "engine/data/Catalogue.h"
#include "level/camera/CustomCameraMap.h"
#include "level/camera/CustomTriggerBoundary.h"
#include "level/camera/ForgroundMove.h"
#include "level/camera/ObjectMove.h"
#include "level/camera/SetupCamera.h"
#include "level/camera/SwitchDirectionCamera.h"
#include "level/camera/TriggerCamera.h"
#include "level/gates/GateCampaign.h"
#include "level/gates/StartGateCampaign.h"
#include "level/gates/StopGateCampaign.h"
#include "level/jetpack/TrapJetpack.h"
#include "level/lifts/Map4_3.h"
#include "level/lifts/Map4_5.h"
#include "level/lifts/ThangMay.h"
#include "level/lifts/ThangMayMap4.h"
#include "level/scenery/MapGroup.h"
#include "level/scenery/ParallaxLayer.h"
#include "level/scripts/CargoShip.h"
#include "level/scripts/ChangeDirectionMap.h"
#include "level/scripts/DestroyCargoShip.h"
#include "level/scripts/Level16Time.h"
#include "level/scripts/Level17.h"
#include "level/scripts/Map2_5.h"
#include "level/scripts/StopCamFightBossUFO.h"
#include "level/scripts/StopCargoShip2.h"
#include "level/scripts/StopMoveWithoutGround.h"
#include "level/unused/NextCamera.h"

namespace game {

// A new type needs both its header above and a place in one of these lists; the include alone does
// not add it here.
void AddScriptComponents() {
  // ObjectMove is named with its own namespace, Zandor, because the plain name would not be looked
  // up there.
  Catalogue::Add<CustomCameraMap, CustomTriggerBoundary, ForgroundMove, NextCamera,
                 Zandor::ObjectMove, SetupCamera, SwitchDirectionCamera, TriggerCamera>();
  Catalogue::Add<GateCampaign, StartGateCampaign, StopGateCampaign>();
  Catalogue::Add<CargoShip, ChangeDirectionMap, DestroyCargoShip, Level16Time, Level17, Map2_5,
                 StopCamFightBossUFO, StopCargoShip2, StopMoveWithoutGround>();
  Catalogue::Add<Map4_3, Map4_5, ThangMay, ThangMayMap4>();
}

}  // namespace game
