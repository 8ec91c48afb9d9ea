#pragma once

#include "engine/Math.h"
#include "multiplayer/sync/SyncBossState.h"

namespace game {

// Ultron's stones fall at the same places for all.
class SyncBossUltronState final : public SyncBossState {
 public:
  void SendRpcCreateSkyStone(float x, float y);

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(SyncBossUltronState, (SyncBossState), (), (), ())

 private:
  void CreateSkyStone(Vec2 position);

  float busyUntil_ = 0;  // level time: the stones so far, at the rate that a fight can have
};

}  // namespace game
