#pragma once

#include "core/Game.h"
#include "engine/Input.h"

namespace game {

// Plays with the keyboard, as a hasty beginner does: runs to the right with the trigger held, jumps
// at walls and pits, throws a grenade when it gets crowded, and turns back for those whom he left
// behind only when the way is closed.
class ScriptedPlayer : public InputSource {
 public:
  void Poll(Input& input) override;

 private:
  void Steer(Input& input);
  bool IsStuck(float x);

  int jumpFrames_ = 0;     // left until the jump key is let go
  int throwFrames_ = 0;    // left until the next grenade
  int framesStuck_ = 0;    // without a step
  int framesWaiting_ = 0;  // since he last came further
  float lastX_ = 0;
  float furthestX_ = 0;
};

}  // namespace game
