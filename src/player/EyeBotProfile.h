#pragma once

#include "core/data/EyeBotDataLoader.h"
#include "core/persistence/RangedProfileData.h"

namespace game {

// The drone that helps the player: its level, and its values by level from its table.
struct EyeBotProfile : EyeBotDataLoader {
  RangedProfileData Level{"com.mirodane.kelvastor2.EyeBotProfile.levelProfile", 0, 0, 9};
};

}  // namespace game
