/*
 * Adds the three range components to the Catalogue, all in one call.
 */
#include "tools/ToolComponents.h"

#include "engine/data/Catalogue.h"
#include "tools/RangeBackdrop.h"
#include "tools/RangeBullet.h"
#include "tools/RangeControls.h"

namespace game {

void AddToolComponents() { Catalogue::Add<RangeBackdrop, RangeBullet, RangeControls>(); }

}  // namespace game
