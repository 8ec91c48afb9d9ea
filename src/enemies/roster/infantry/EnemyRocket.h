/*
 * Declares an Infantry soldier who aims through a GunAim, in two states: Aim_Target until the aim
 * settles, then Attack.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "enemies/GunAim.h"
#include "enemies/Infantry.h"

namespace game {

// He ends his walk, aims, kneels and launches rockets.
class EnemyRocket : public Infantry {
 public:
  SOLDIER_STATES(Aim_Target, Attack, Death, Death_Elec, Death_Fire, Death_Bomb, Death_Bomb2,
                 Death_Ice, Hit, Hit_Elec, Hit_Ice, Idle, Idle_Walk, Jump1, Jump2, Jump3, Parachute,
                 PowerUp, Walk1, Walk2)

  std::string strBoneTarget = "aim_target";

  EnemyRocket() : Infantry(SharedStates<EState>()) {}
  void StartState() override;
  void UpdateState(float deltaTime) override;
  void OnEvent(TrackEntry& entry, const std::string& name) override;
  void OnComplete(TrackEntry& entry) override;

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(EnemyRocket, (Infantry), (strBoneTarget), (), ())

 private:
  // Refuses while he is still rising.
  bool EnterAttack() override;
  void LeaveAttack() override;
  void Freeze() override;

  // Takes its bone in AtCreation, starts anew from the muzzle at each Aim_Target, and is moved on
  // in UpdateState.
  GunAim aim_;
};

}  // namespace game
