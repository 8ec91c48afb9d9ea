#pragma once

#include <boost/describe/class.hpp>

#include "enemies/Infantry.h"

namespace game {

class Drone;

// He keeps back and steers drones into the player, one after the other.
class EnemyDrone : public Infantry {
 public:
  // He takes out the remote, steers, and puts it away.
  SOLDIER_STATES(Attack1_1, Attack1_2, Attack1_3, Death, Death_Elec, Death_Fire, Death_Bomb,
                 Death_Bomb2, Death_Ice, Hit, Hit_Elec, Hit_Ice, Idle, Jump1, Jump2, Jump3,
                 Parachute, PowerUp, Walk1, Walk2, Day1, Day2)

  EnemyDrone();
  void StartState() override;
  void OnAttack() override;
  void OnComplete(TrackEntry& entry) override;
  void Die(bool isKorrin) override;
  void Disable() override;

  BOOST_DESCRIBE_CLASS(EnemyDrone, (Infantry), (), (), ())

 private:
  bool EnterAttack() override;
  void LeaveAttack() override;
  void LeaveRest() override;
  void Rest() override;
  void Advance() override;
  void LeaveParachute() override { Advance(); }
  void Freeze() override;
  void Launch();
  void AttackDone();
  void FreeDrone();

  Ref<Drone> drone_;  // that he steers
  bool isStartAttack_ = false;
};

}  // namespace game
