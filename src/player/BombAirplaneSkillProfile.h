#pragma once

#include "core/persistence/RangedProfileData.h"

namespace game {

// The bomber that helps the player.
class BombAirplaneSkillProfile {
 public:
  RangedProfileData Level{"com.mirodane.kelvastor2.BombAirplaneSkillProfile.levelProfile", 0, 0, 9};

  int NumberTurn() const { return Level / 2 + 1; }    // passes over the view
  float Damaged() const { return 10 * (Level + 1); }  // of a bomb
};

}  // namespace game
