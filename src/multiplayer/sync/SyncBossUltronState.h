#pragma once

#include "multiplayer/sync/SyncBossState.h"

namespace game {

class SyncBossUltronState : public SyncBossState {
 public:
  virtual void SendRpcCreateSkyStone(float x, float y) = 0;
};

}  // namespace game
