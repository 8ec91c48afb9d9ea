/*
 * Enters the layout components in the engine's Catalogue, all in one call. The list is written out
 * by hand, so a new component of this kind has to be included above and named in it, or this call
 * passes it over.
 */
#include "level/layout/LayoutComponents.h"

#include "engine/data/Catalogue.h"
#include "level/layout/BossPlace.h"
#include "level/layout/Hint.h"
#include "level/layout/Indoors.h"
#include "level/layout/LiftStops.h"
#include "level/layout/OnGround.h"
#include "level/layout/OnNormalOnly.h"
#include "level/layout/Passage.h"
#include "level/layout/Pit.h"
#include "level/layout/Propped.h"
#include "level/layout/RevivalPlace.h"
#include "level/layout/Stage.h"
#include "level/layout/Strewn.h"
#include "level/layout/WaveFight.h"
#include "level/lifts/Map4_3.h"
#include "level/lifts/Map4_5.h"
#include "level/lifts/ThangMayMap4.h"
#include "level/scenery/Terrain.h"

namespace game {

void AddLayoutComponents() {
  Catalogue::Add<BossPlace, WaveFight, Hint, Indoors, LiftStops, OnGround, OnNormalOnly, Passage,
                 Pit, Propped, RevivalPlace, Stage, Strewn>();
}

}  // namespace game
