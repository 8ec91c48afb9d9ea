#pragma once

namespace game {

class BaseEnemy;

// What a race adds to its enemies for the one who fights them, so that his skill decides and not
// what he has bought: their health grows with his gun, from that of a newcomer to races on, and a
// hit always costs the same share of his own health.
struct Handicap {
  float health = 1, damage = 1;  // factors

  static Handicap OfLocalPlayer();
  void Burden(BaseEnemy& enemy) const;
};

}  // namespace game
