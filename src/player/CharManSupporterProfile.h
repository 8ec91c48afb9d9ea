/*
 * Derives the gunner's fighting values from his one saved level, two from tables and two by
 * formula.
 */
#pragma once

#include <array>

#include "core/persistence/RangedProfileData.h"

namespace game {

// The machine-gunner who helps the player.
class CharManSupporterProfile {
 public:
  // The upper bound of 9 is the last index of both tables below, so they must grow together.
  RangedProfileData Level{"com.mirodane.kelvastor2.CharManSupporterProfile.levelProfile", 0, 0, 9};

  float Time_Attack() const { return kTimeAttacks[Level]; }  // s between two shots
  float Damage() const { return Level + 1; }
  float Speed_Bullet() const { return kSpeedBullets[Level]; }
  // 250 at level 0 and 700 at level 9.
  int HP() const { return 250 + 50 * Level; }

 private:
  static constexpr std::array kTimeAttacks{0.3f,  0.3f, 0.3f, 0.25f, 0.25f,
                                           0.25f, 0.2f, 0.2f, 0.2f,  0.2f};
  static constexpr std::array<float, 10> kSpeedBullets{7, 7, 7, 8, 9, 10, 11, 12, 12, 12};
};

}  // namespace game
