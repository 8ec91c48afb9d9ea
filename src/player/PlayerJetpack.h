#pragma once

#include "core/Game.h"

namespace game {

// The fuel of the levels that are flown.
class PlayerJetpack {
 public:
  PlayerJetpack();

  float Power = 0.3f;  // of a full tank

  void OnUpdate(float deltaTime);
  void AddPower();
  bool isReadyFly() const;

 private:
  void ShowPower() const;
};

}  // namespace game
