#include "level/LevelComponents.h"

#include "engine/data/Catalogue.h"
#include "engine/physics/Collider.h"
#include "level/BackgroundMoveManager.h"
#include "level/CameraController.h"
#include "level/CoinManager.h"
#include "level/GiftsManager.h"
#include "level/ListRevival.h"
#include "level/MapGroup.h"
#include "level/MapOfLoop.h"
#include "level/MapPath2.h"
#include "level/ParallaxBG.h"
#include "level/ParallaxLayer.h"
#include "level/PreGameOver.h"
#include "level/PreGameOverEnd.h"
#include "level/PreGameOverStart.h"
#include "level/Terrain.h"
#include "level/Water.h"

namespace game {

void AddLevelComponents() {
  Catalogue::Add<CameraController, ListRevival, PreGameOver, PreGameOverStart, PreGameOverEnd,
                 Terrain>();
  Catalogue::Add<MapGroup, MapElement, MapPath2, LoopMap, MapOfLoop>();
  Catalogue::Add<ParallaxLayer, ParallaxBG, BackgroundMoveManager, Water>();
  Catalogue::Add<CoinManager, Coin, GiftsManager, Gift, ItemGun>();
}

}  // namespace game
