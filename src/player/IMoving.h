/*
 * Lets callers freeze and release a mover without knowing its class.
 */
#pragma once

#include "engine/Math.h"

namespace game {

class IMoving {
 public:
  virtual void UnFreeze() = 0;
  virtual void Freeze(engine::Vec2 pos, float speed, float TimeEndSlow, float speed_down) = 0;
  virtual void FreezeNoSlow(float TimeFreeze) = 0;
  virtual void UnFreezeNoSlow() = 0;

 protected:
  // Protected, so nobody can delete through this interface.
  ~IMoving() = default;
};

}  // namespace game
