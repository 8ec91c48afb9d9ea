#pragma once

#include <vector>

#include "core/Game.h"
#include "engine/Layers.h"
#include "engine/Math.h"
#include "engine/physics/Collider.h"

namespace game {

// Where a soldier can stand in a part of a level, and how he gets from one such place to another.
// It feels the level in columns, half a unit apart.
class Footholds {
 public:
  static constexpr float kColumn = 0.5f;
  static constexpr float kNever = 1e9f;
  enum class Step { Walk, Jump, Drop };
  struct Hold {
    Vec2 place;
    Ref<Collider> floor;  // absent for a ride
    int column = 0;
    int rideTo = -1;
    float cost = kNever;  // of the best way here,
    int from = -1;        // which comes from there
    Step step = Step::Walk;
    bool isSettled = false;

    bool IsReached() const { return cost < kNever; }
  };

  void Survey(const Rect& area, LayerMask solids);
  void AddRide(Vec2 from, Vec2 to, float width);
  int Nearest(Vec2 place) const;  // -1 if there is none at all
  void Explore(int start);
  // For each hold, whether he gets from there to the goal.
  std::vector<bool> WaysTo(int goal) const;

  const std::vector<Hold>& holds() const { return holds_; }

 private:
  struct Solid {
    int column;
    float bottom, top;
  };

  void Feel(int column, const Rect& area, LayerMask solids);
  Step KindOfStep(int from, int to) const;
  bool CanStep(int from, int to) const;
  void TryStep(int from, int to);
  bool IsClear(const Hold& from, const Hold& to) const;
  bool IsCovered(const Hold& hold, float upTo) const;

  std::vector<Hold> holds_;
  std::vector<Solid> solids_;  // by column
};

}  // namespace game
