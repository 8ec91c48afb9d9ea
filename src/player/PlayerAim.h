#pragma once

#include "core/Game.h"
#include "engine/Math.h"
#include "engine/Ref.h"

namespace game {

class BaseEnemy;
class PlayerMain;

// Turns the soldier's arms to the nearest enemy, or to where the player points.
class PlayerAim {
 public:
  explicit PlayerAim(PlayerMain& player) : player_(player) {}

  bool isAiming() const;  // also after a tap, until its shot has left
  bool hasTarget() const { return hasTarget_; }
  bool isUp() const { return isUp_; }  // his arms point there since he began to fire
  void OnUpdateTarget();
  void Point(Vec2 direction, float deltaTime);  // by hand
  Vec2 GetTargetFromDirection(Vec2 direction) const;

 private:
  Ref<BaseEnemy> FindNearest() const;
  void Face(Vec2 target);
  bool IsBehind(Vec2 target) const;
  void MoveTo(Vec2 target);

  PlayerMain& player_;
  bool hasTarget_ = false;
  bool isUp_ = false;
  Vec2 speed_;  // of what he aims at
};

}  // namespace game
