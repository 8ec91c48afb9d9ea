#pragma once

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Tells the other devices of a co-op match what their copies of the boss are to do.
class SyncBossState : public Component {
 public:
  virtual void SendRpcChanState(int state, int targetActorNumber) = 0;
  virtual void SendRpc_Die() = 0;
};

}  // namespace game
