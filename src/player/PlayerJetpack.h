#pragma once

#include "core/Game.h"

namespace game {

class PlayerMain;

// The fuel of the levels that are flown.
class PlayerJetpack {
 public:
  explicit PlayerJetpack(PlayerMain& player);

  float Power = 0.3f;  // of a full tank

  void OnUpdate(float deltaTime);
  void AddPower();
  bool isReadyFly() const;

  void ShowPower() const;

 private:
  PlayerMain& player_;
};

}  // namespace game
