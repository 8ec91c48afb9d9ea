#pragma once

#include "gameplay/GameManager.h"

namespace game {

// Stands for the game in tests that only need its numbers.
struct StillGame : GameManager {
  void AtCreation() override {}
  void AtStart() override {}
  void EachFrame() override {}
  void EachPhysicsStep() override {}
  void WhenSwitchedOff() override {}
  void WhenDestroyed() override {}
};

}  // namespace game
