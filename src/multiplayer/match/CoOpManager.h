#pragma once

#include "core/InScene.h"
#include "engine/Component.h"

namespace game {

// Runs a match in which the players fight a boss together.
class CoOpManager : public Component, public InScene<CoOpManager> {
 public:
  bool isInit = false;
  virtual Routine InstantiateCoOpMap() = 0;
  virtual void EndOfGame(bool isWin) = 0;
};

}  // namespace game
