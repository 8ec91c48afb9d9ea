#pragma once

#include "core/InScene.h"
#include "engine/Component.h"

namespace game {

// Runs a match of several players, map by map.
class PVPManager : public Component, public InScene<PVPManager> {
 public:
  bool isInit = false;
  int currentMapIdx = 0;
  virtual Routine InstantiatePvpMap(int map) = 0;  // with its enemies
  // A map is cleared; true when it was the last one and the match is over.
  virtual bool OnCompleteMap() = 0;
};

}  // namespace game
