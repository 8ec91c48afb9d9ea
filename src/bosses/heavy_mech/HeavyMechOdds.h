#pragma once

#include <array>

namespace game {

// How likely each of the Heavy Mech's next moves is: laser, cut, fist, stomp, stand, walk, retreat.
struct HeavyMechOdds {
  enum Mood { kCalm, kCalmAfterAttack, kRage, kRageAfterAttack, kSpent };

  // Distances are along the ground, to its target and to the middle of the arena.
  static HeavyMechOdds For(Mood mood, float toTarget, float toMiddle);
  int Draw() const;

  std::array<int, 7> weights;
};

}  // namespace game
