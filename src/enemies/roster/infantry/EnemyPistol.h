#pragma once

#include <boost/describe/class.hpp>

#include "enemies/Infantry.h"

namespace game {

// He fires straight ahead as soon as he has reloaded, standing or seated.
class EnemyPistol : public Infantry {
 public:
  SOLDIER_STATES(Attack_01, Attack_02, Attack_Sit_01, Attack_Sit_02, Death, Death_Elec, Death_Bomb,
                 Death_Bomb2, Death_Bomb_Fire, Death_Ice, Hit, Hit_Elec, Hit_Ice, Idle, Idle_Walk,
                 Jump1, Jump2, Jump3, Parachute, PowerUp, Walk1)

  EnemyPistol();
  void StartState() override;
  void OnAttack() override;
  void OnEvent(TrackEntry& entry, const std::string& name) override;
  void OnComplete(TrackEntry& entry) override;

  BOOST_DESCRIBE_CLASS(EnemyPistol, (Infantry), (), (), ())

 private:
  bool EnterAttack() override;
  void LeaveAttack() override;
  int DeathBy(EWeapon weapon) const override;
  void SetFlip(bool flip) override;
  void UpdateColliderOffset();
  void StepOutOfWall();

  float colliderOffset_ = 0;  // units by which both colliders stand to the right
};

}  // namespace game
