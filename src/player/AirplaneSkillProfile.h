/*
 * Derives the bullet count and the damage of the helper from one level kept as profile data.
 */
#pragma once

#include <array>

#include "core/persistence/RangedProfileData.h"

namespace game {

// The gun-ship that helps the player.
class AirplaneSkillProfile {
 public:
  RangedProfileData Level{"com.mirodane.kelvastor2.AirplaneSkillProfile.levelProfile", 0, 0, 9};

  int NumberBullet() const { return kNumberBullets[Level]; }
  float Damaged() const { return Level + 1; }

 private:
  // Indexed by Level, which must therefore lie within 0 to 9; level 6 gives 5 bullets.
  static constexpr std::array<int, 10> kNumberBullets{3, 3, 3, 4, 4, 4, 5, 5, 5, 5};
};

}  // namespace game
