#pragma once

#include <boost/describe/class.hpp>

#include "enemies/roster/infantry/Brawler.h"

namespace game {

// A zombie with a saw for an arm, which hurts for as long as it runs.
class ZombieRobot : public Brawler {
 public:
  SOLDIER_STATES(Attack_1, Attack_2, Death, Death_Elec, Death_Fire, Death_Ice, Hit, Hit_Elec,
                 Hit_Ice, Idle, Jump1, Jump2, Jump3, PowerUp, Walk, Day1, Day2)

  Ref<BoxCollider> colliderAttack1;    // the saw, held out
  Ref<BoxCollider> colliderAttack2_1;  // the blow that opens the second attack
  Ref<BoxCollider> colliderAttack2_2;  // the saw after it

  ZombieRobot() : Brawler(SharedStates<EState>()) {}
  void UpdateState(float deltaTime) override;
  void OnEvent(TrackEntry& entry, const std::string& name) override;
  void OnComplete(TrackEntry& entry) override;

  BOOST_DESCRIBE_CLASS(ZombieRobot, (Brawler),
                       (colliderAttack1, colliderAttack2_1, colliderAttack2_2), (), ())

 private:
  bool EnterAttack() override;

  bool isAttackKnife_ = false;  // the saw runs
};

}  // namespace game
