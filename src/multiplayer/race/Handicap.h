#pragma once

namespace game {

class BaseEnemy;

// What a race adds to its enemies for the one who fights them, so that his skill decides and not
// what he has bought: their health grows with his gun, and their damage with his own health. The
// tables hold for somebody who may race for the first time.
struct Handicap {
  float health = 1, damage = 1;  // factors

  static Handicap OfLocalPlayer();
  void Burden(BaseEnemy& enemy) const;
};

}  // namespace game
