#include "level/scenery/SceneryComponents.h"

#include "engine/data/Catalogue.h"
#include "level/scenery/ActivePathInCamera.h"
#include "level/scenery/AutoEnableSprite.h"
#include "level/scenery/AutoSortLayer.h"
#include "level/scenery/ClearCharacter.h"
#include "level/scenery/ClearCollider.h"
#include "level/scenery/ContactShadows.h"
#include "level/scenery/Foreground.h"
#include "level/scenery/Ground.h"
#include "level/scenery/ObjectScale_Rotate.h"
#include "level/scenery/Obstacle1.h"
#include "level/scenery/PathAutoActive.h"
#include "level/scenery/Rada.h"

namespace game {

void AddSceneryComponents() {
  Catalogue::Add<ActivePathInCamera, AutoEnableSprite, AutoSortLayer, ClearCharacter, ClearCollider,
                 ContactShadows, Foreground, Ground, ObjectScale_Rotate, Obstacle1, PathAutoActive,
                 Rada>();
}

}  // namespace game
