#pragma once

#include "core/InScene.h"
#include "engine/Component.h"

namespace game {

// What the others in a match see of this player.
class PvP_LocalPlayer : public Component, public InScene<PvP_LocalPlayer> {
 public:
  virtual void SetIsInit(bool isInit) = 0;
  virtual void SetHP(float hp) = 0;
};

}  // namespace game
