#pragma once

#include <optional>
#include <vector>

#include "core/Game.h"
#include "engine/Math.h"
#include "engine/physics/Collider.h"
#include "tools/Dodger.h"
#include "tools/levels/Footholds.h"

namespace game {

class GameManager;
class Hint;
class PlayerMain;

// Finds the scripted player's way through a level: to the next hint, or else as far on as the view
// allows. When the way stays closed he looks for those who keep it so.
class Pathfinder {
 public:
  Dodger::Move Choose(const PlayerMain& player);  // once a frame
  float misjudgement = 0;  // s by which he thinks that he is further, and so jumps too early
  bool isLeaping() const { return landing_.has_value(); }

 private:
  Dodger::Move Plan(Vec2 place);
  Dodger::Move Fly(const PlayerMain& player);
  Dodger::Move Follow(int start, int goal);
  int ChooseGoal(Vec2 place) const;
  Ref<Hint> NextHint(Vec2 place) const;
  void NoteProgress(Vec2 place);

  struct Landing {
    Ref<Collider> floor;
    float x;            // from the floor's object, which may move
    float steersBelow;  // who steps off an edge must get clear of it first
  };

  Footholds footholds_;
  std::vector<Ref<Hint>> hints_;
  Ref<GameManager> level_;  // that the hints are of
  std::optional<Landing> landing_;
  Dodger::Move plan_;
  int framesToPlan_ = 0;
  int framesWaiting_ = 0;  // since he last came further
  Vec2 furthest_;
  float lastFloor_ = 0;
};

}  // namespace game
