#pragma once

namespace game {

class BaseEnemy;

// What a race makes of its enemies for the one who fights them, so that his skill decides and not
// what he has bought: their health follows his gun, and their hits his own health. Both are
// measured against the gun and the soldier that everybody begins with.
struct Handicap {
  float health = 1, damage = 1;  // factors

  static Handicap OfLocalPlayer();
  void Burden(BaseEnemy& enemy) const;
};

}  // namespace game
