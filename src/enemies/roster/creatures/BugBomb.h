#pragma once

#include "enemies/roster/creatures/LivingBomb.h"

namespace game {

// The beetle that is a bomb. It jumps over walls and pits.
class BugBomb final : public LivingBomb {
 public:
  enum EState {
    Attack,
    Idle,
    Jump1,  // it crouches,
    Jump2,  // flies,
    Jump3,
    Jump5,  // and lands
    Run1,   // at the player
    Run2,   // it walks
  };

  BugBomb() : LivingBomb({.runs = Run1, .walks = Run2, .attackDistance = 0.5f}) {}
  void Collided(const Collision& collision) override;

  BOOST_DESCRIBE_CLASS(BugBomb, (LivingBomb), (), (), ())

 private:
  void ReachMarker() override;
  bool IsJumping() const override { return _state == Jump1 || _state == Jump2; }
  bool StandsStill() const override { return _state == Jump1; }
  void OnComplete() override;
};

}  // namespace game
