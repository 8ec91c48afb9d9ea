/*
 * Registers component types of the level with the Catalogue, in two ways. Some are named here in
 * template lists, which is why their headers are included; the rest come through one function for
 * each group: layout, props, scenery, scripts and traps. A new type needs a place in one of these
 * lists or in its group's function.
 */
#include "level/LevelComponents.h"

#include "engine/data/Catalogue.h"
#include "engine/physics/Collider.h"
#include "level/camera/CameraController.h"
#include "level/layout/LayoutComponents.h"
#include "level/pickups/CoinManager.h"
#include "level/pickups/GiftsManager.h"
#include "level/props/PropComponents.h"
#include "level/scenery/MapGroup.h"
#include "level/scenery/MapPath2.h"
#include "level/scenery/ParallaxLayer.h"
#include "level/scenery/SceneryComponents.h"
#include "level/scenery/Terrain.h"
#include "level/scenery/Water.h"
#include "level/scripts/ListRevival.h"
#include "level/scripts/PreGameOver.h"
#include "level/scripts/PreGameOverEnd.h"
#include "level/scripts/PreGameOverStart.h"
#include "level/scripts/ScriptComponents.h"
#include "level/traps/TrapComponents.h"
#include "level/unused/BackgroundMove.h"
#include "level/unused/BackgroundMoveManager.h"
#include "level/unused/CameraBegin.h"
#include "level/unused/GiftOfBossMode.h"
#include "level/unused/Items.h"
#include "level/unused/MapOfLoop.h"
#include "level/unused/ParallaxBG.h"

namespace game {

void AddLevelComponents() {
  Catalogue::Add<CameraController, ListRevival, PreGameOver, PreGameOverStart, PreGameOverEnd,
                 Terrain>();
  Catalogue::Add<MapGroup, MapElement, MapPath2, LoopMap, MapOfLoop>();
  Catalogue::Add<ParallaxLayer, ParallaxBG, BackgroundMoveManager, Water>();
  Catalogue::Add<CoinManager, Coin, GiftsManager, Gift, ItemGun>();
  // These four are registered like the others although their headers lie under level/unused. The
  // same goes for MapOfLoop, ParallaxBG and BackgroundMoveManager above, so removing one of those
  // headers means changing its list too.
  Catalogue::Add<CameraBegin, BackgroundMove, GiftOfBossMode, Items>();
  AddLayoutComponents();
  AddPropComponents();
  AddSceneryComponents();
  AddScriptComponents();
  AddTrapComponents();
}

}  // namespace game
