/*
 * Enters the components of the scenery, and some from level/unused, in the engine's catalogue with
 * a single call.
 */
#include "level/scenery/SceneryComponents.h"

#include "engine/data/Catalogue.h"
#include "level/scenery/ClearCharacter.h"
#include "level/scenery/ContactShadows.h"
#include "level/scenery/Foreground.h"
#include "level/scenery/ObjectScale_Rotate.h"
#include "level/scenery/Rada.h"
#include "level/unused/ActivePathInCamera.h"
#include "level/unused/AutoEnableSprite.h"
#include "level/unused/AutoSortLayer.h"
#include "level/unused/ClearCollider.h"
#include "level/unused/Ground.h"
#include "level/unused/Obstacle1.h"
#include "level/unused/PathAutoActive.h"

namespace game {

void AddSceneryComponents() {
  // The types are template arguments, so a new component needs both its header among the includes
  // above and its name in this list.
  Catalogue::Add<ActivePathInCamera, AutoEnableSprite, AutoSortLayer, ClearCharacter, ClearCollider,
                 ContactShadows, Foreground, Ground, ObjectScale_Rotate, Obstacle1, PathAutoActive,
                 Rada>();
}

}  // namespace game
