#pragma once

#include <algorithm>

#include "core/Game.h"
#include "engine/Math.h"

namespace game {

class PlayerMain;

// Counts the frames in which a soldier's feet and his ground disagree on this screen.
class FeetWatch {
 public:
  void Look(const PlayerMain& soldier);  // once a frame

  double SlipsPerMinute() const { return slips_ * 3600.0 / std::max(seen_, 1); }

 private:
  Vec2 place_;
  int seen_ = 0;   // frames
  int lasts_ = 0;  // frames for which he has run on the spot by now, or slid along as he stands
  int slips_ = 0;  // frames of that, without the first few of each time
};

}  // namespace game
