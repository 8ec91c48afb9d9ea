/*
 * Declares a Gunner whose shot is one lasting flame object instead of bullets. OpenFire and
 * OnUpdate feed it the muzzle's place and angle, and flame must be set before either runs.
 */
#pragma once

#include <boost/describe/class.hpp>

#include "enemies/roster/infantry/FlameEnemyFire.h"
#include "enemies/roster/infantry/Gunner.h"

namespace game {

// The flame-thrower: he comes close and keeps his stream on the player.
class EnemyFire : public Gunner {
 public:
  SOLDIER_STATES(Aim_Target, Attack, Death, Death_Elec, Death_Fire, Death_Bomb, Death_Bomb2,
                 Death_Ice, Hit, Hit_Elec, Hit_Ice, Idle, Idle_Walk, Jump1, Jump2, Jump3, Parachute,
                 PowerUp, Walk1, Walk2, Day1, Day2)

  Ref<FlameEnemyFire> flame;

  EnemyFire();
  void OnUpdate(float deltaTime) override;
  void OnComplete(TrackEntry& entry) override;
  void Die(bool isKorrin) override;
  void Disable() override;

  BOOST_DESCRIBE_CLASS(EnemyFire, (Gunner), (flame), (), ())

 private:
  void OpenFire() override;
  // Where others would rest he goes after the player again.
  void LeaveRest() override { Chase(/*spread=*/2); }
};

}  // namespace game
