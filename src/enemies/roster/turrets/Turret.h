#pragma once

#include "enemies/BaseEnemy.h"

namespace game {

// A gun that stands in a scene. It starts by itself once the game runs, and only acts while it
// does.
class Turret : public BaseEnemy {
 public:
  void EachFrame() final;

 protected:
  virtual void SetUp() = 0;
  void TakeHealth(float hp);
};

}  // namespace game
