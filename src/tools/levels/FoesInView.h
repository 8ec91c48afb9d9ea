#pragma once

#include <vector>

#include "core/Game.h"
#include "engine/Math.h"
#include "engine/Ref.h"

namespace game {

class BaseEnemy;

bool IsFighting();  // and no cut-scene steers the soldier

// How full of living enemies the view is while the soldier fights: cut-scenes and runs that he
// does not steer are left out, and so are fuel barrels.
class FoesInView {
 public:
  struct Figures {
    float empty = 0;     // share of the time without any
    float mean = 0;      // how many at once
    float lifetime = 0;  // s that one is seen alive, median
  };

  // A stretch without any.
  struct Gap {
    Vec2 from;  // where the soldier was
    float seconds = 0;
  };

  void Count();  // once a frame
  Figures Sum() const;
  const std::vector<Gap>& gaps() const { return gaps_; }

 private:
  struct Sighting {
    Ref<BaseEnemy> enemy;
    int frames = 0;
    bool isOver = false;  // its object may live again, as another
  };

  std::vector<Sighting> sightings_;
  int frames_ = 0;
  int emptyFrames_ = 0;
  std::vector<Gap> gaps_;
  bool isInGap_ = false;
};

}  // namespace game
