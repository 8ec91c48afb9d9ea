#pragma once

#include "core/data/AtLevel.h"
#include "core/data/EyeBotDataLoader.h"
#include "core/persistence/RangedProfileData.h"

namespace game {

// The drone that helps the player: its level, and its values by level from its table.
struct EyeBotProfile : EyeBotDataLoader {
  RangedProfileData Level{"com.mirodane.kelvastor2.EyeBotProfile.levelProfile", 0, 0, 9};

  float TIME_DELAY() const { return AtLevel(Time_Delays, Level); }  // s
  float Damage() const { return AtLevel(Damages, Level); }
  float Speed_Bullet() const { return AtLevel(Speed_Bullets, Level); }
  float HP() const { return AtLevel(HPs, Level); }
  int Max_Bullet() const { return AtLevel(Max_Bullets, Level); }
};

}  // namespace game
