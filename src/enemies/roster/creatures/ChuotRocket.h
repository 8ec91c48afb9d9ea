#pragma once

#include "enemies/roster/creatures/LivingBomb.h"

namespace game {

// The rat with a rocket on its back. It blows up before a wall or a pit, too.
class ChuotRocket final : public LivingBomb {
 public:
  enum EState { Attack, Run1, Run2 };

  ChuotRocket() : LivingBomb({.runs = Run1, .walks = Run2, .attackDistance = 0.2f}) {}

  BOOST_DESCRIBE_CLASS(ChuotRocket, (LivingBomb), (), (), ())

 private:
  void ReachMarker() override { Enter(Attack, /*loop=*/true); }
};

}  // namespace game
