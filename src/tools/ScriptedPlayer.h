#pragma once

#include "core/Game.h"
#include "engine/Input.h"
#include "tools/Dodger.h"

namespace game {

class BaseEnemy;

// Plays with the keyboard, as a hasty beginner does: runs to the right with the trigger held, jumps
// at walls and pits, throws a grenade when it gets crowded, and turns back for those whom he left
// behind only when the way is closed. Before a boss he keeps his distance. He evades what he sees
// coming.
class ScriptedPlayer : public InputSource {
 public:
  void Poll(Input& input) override;

 private:
  void Steer(Input& input);
  Dodger::Move GoOn(const PlayerMain& player);
  Dodger::Move FaceBoss(const PlayerMain& player, const BaseEnemy& boss);
  bool IsImpatient(bool isHeldBack);
  bool IsStuck(float x);

  Dodger dodger_;
  int framesHeldBack_ = 0;  // by dangers, lately; each counts twice
  int recklessFrames_ = 0;  // left in which he ignores them
  int jumpFrames_ = 0;      // left until the jump key is let go
  int throwFrames_ = 0;     // left until the next grenade
  int framesStuck_ = 0;     // without a step
  int framesWaiting_ = 0;   // since he last came further
  float lastX_ = 0;
  float furthestX_ = 0;
};

}  // namespace game
