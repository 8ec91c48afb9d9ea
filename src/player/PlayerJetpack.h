#pragma once

#include "core/Game.h"

namespace game {

class PlayerMain;

// The fuel of the levels that are flown.
class PlayerJetpack {
 public:
  static constexpr float kAtStart = 0.3f;  // of a full tank

  explicit PlayerJetpack(PlayerMain& player);

  float Power = kAtStart;

  void OnUpdate(float deltaTime);
  void AddPower();
  void Refill();  // up to what he began with
  bool isReadyFly() const;

  void ShowPower() const;

 private:
  PlayerMain& player_;
  float timeStranded_ = 0;  // s
};

}  // namespace game
